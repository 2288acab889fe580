import { afterEach, beforeEach, expect, test } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { Log } from '#engine/base/Log';
import { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { clearSingletons } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { stubRows } from '#test/harness/stubRows';
import { UnlockMgr } from '../unlock/UnlockMgr';
import { NoticeImgTypes } from './NoticeDot';
import { NoticeMgr, NoticeOrder } from './NoticeMgr';
import { NoticeType } from './NoticeType';

const { HeroMenu, Hero_Upstar, Hero_Put_On, CampaignMenu } = NoticeType;
const owner = { waiting: 0 };
const readWaiting = function (this: typeof owner) {
  return this.waiting;
};

let noticeMgr: NoticeMgr;

beforeEach(() => {
  noticeMgr = NoticeMgr.Ins;
  owner.waiting = 0;
});

afterEach(() => {
  clearSingletons();
  Log.setSink(null);
});

function addListenerNode(id: number, node = new Node()): Node {
  noticeMgr.addNoticeListener(id, node);
  return node;
}

const countDots = (node: Node) => node.children.filter((child) => child.isValid && child.active).length;

test('names with the same text share one id', () => {
  const { Hero_Formation_Right_Top, Summoner_Right_Top, Summoner_Destiny_Active } = NoticeType;
  expect([NoticeType.Hero_Upgrade_And_Upsection_Formation, Hero_Formation_Right_Top, Hero_Upstar]).toEqual([1, 2, 3]);
  expect([Summoner_Right_Top, Summoner_Destiny_Active]).toEqual([2, 2]);
  expect(NoticeType.PLAYER_AVATAR_SUMMONERSKIN).toBe(130);
  expect(NoticeType.getName(NoticeType.ACT_122_REDPOINT)).toBe('MIDAUTUMN_STORE');
  expect(NoticeType.getName(0)).toBeUndefined();
  expect(NoticeType.ACTIVITY_ERANCE.map(NoticeType.getName)).toEqual([
    'ACTIVITY_ERANCE',
    'ACTIVITY_ENTRANCE.FIX',
    'ACTIVITY_ENTRANCE.CYCLE',
    'ACTIVITY_ENTRANCE.HEFU',
    'ACTIVITY_ENTRANCE.NATIONALDAY',
  ]);
  // No activity has this code.
  const id = NoticeType.makeActivityType(99999);
  expect([NoticeType.makeActivityType(99999), NoticeType.ALL_ACTIVITY[99999], NoticeType.__id__]).toEqual([id, id, id]);
});

test('a dot appears on each node with the id, and on each node with one of its parent ids', () => {
  noticeMgr.setChildType(HeroMenu, [Hero_Upstar, Hero_Put_On]);
  noticeMgr.setChildType(CampaignMenu, HeroMenu);
  noticeMgr.registerCB(Hero_Upstar, readWaiting, owner);
  const [first, second, menu, top] = [
    addListenerNode(Hero_Upstar),
    addListenerNode(Hero_Upstar),
    addListenerNode(HeroMenu),
    addListenerNode(CampaignMenu),
  ];
  const dotCounts = () => [first, second, menu, top].map(countDots);
  expect(dotCounts()).toEqual([0, 0, 0, 0]);

  owner.waiting = 1;
  noticeMgr.updateNotice([Hero_Put_On, Hero_Upstar]);
  expect(dotCounts()).toEqual([1, 1, 1, 1]);
  noticeMgr.removeNoticeListener(Hero_Upstar, first);
  expect(dotCounts()).toEqual([0, 1, 1, 1]);
  addListenerNode(Hero_Upstar, second);
  expect(dotCounts()).toEqual([0, 1, 1, 1]);

  noticeMgr.removeCB(Hero_Upstar);
  expect(dotCounts()).toEqual([0, 0, 0, 0]);
});

test('removing a listener without naming a node removes the newest listener of the id', () => {
  noticeMgr.registerCB(HeroMenu, () => true, owner);
  const [firstNode, secondNode] = [addListenerNode(HeroMenu), addListenerNode(HeroMenu)];
  noticeMgr.removeNoticeListener(HeroMenu);
  expect([countDots(firstNode), countDots(secondNode)]).toEqual([1, 0]);
  noticeMgr.removeNoticeListener(HeroMenu);
  noticeMgr.removeNoticeListener(HeroMenu);
  noticeMgr.removeNoticeListener(CampaignMenu);
  expect(countDots(firstNode)).toBe(0);
});

test('the count of an id is the sum of the results of all its checks, and a check that is registered twice counts once', () => {
  const { FriendPetWorkReward, FriendPetWorkTimeMax } = NoticeType;
  noticeMgr.registerCB(FriendPetWorkReward, readWaiting, owner);
  const removePredicate = noticeMgr.registerCB(FriendPetWorkTimeMax, () => 2, owner);
  noticeMgr.registerCB(FriendPetWorkTimeMax, readWaiting, owner);
  const node = new Node();
  noticeMgr.addNoticeListener(FriendPetWorkReward, node, { x: 40, y: 30, scale: 0.5, type: NoticeImgTypes.HasNum });
  owner.waiting = 5;
  noticeMgr.updateNotice(FriendPetWorkReward);
  const dot = node.children[0];
  expect([dot.x, dot.y, dot.scale]).toEqual([40, 30, 0.5]);
  expect(dot.children[0].getComponent<never>('Label')).toMatchObject({ string: '7' });
  noticeMgr.addNoticeListener(FriendPetWorkReward, node, { x: 50, y: 30 });
  expect([node.children.length, dot.isValid, dot.x], 'bound again').toEqual([1, true, 50]);
  removePredicate();
  expect(dot.children[0].getComponent<never>('Label'), 'after one predicate was removed').toMatchObject({
    string: '5',
  });
});

test("circular ids and failing predicates don't affect other ids", () => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(values.at(-1)));
  noticeMgr.setChildType(HeroMenu, [HeroMenu, Hero_Upstar]);
  noticeMgr.setChildType(Hero_Upstar, HeroMenu);
  const throwError = () => {
    throw 'no data yet';
  };
  noticeMgr.registerCB(Hero_Upstar, throwError, owner);
  noticeMgr.registerCB(Hero_Upstar, () => 'yes', owner);
  expect([countDots(addListenerNode(HeroMenu)), countDots(addListenerNode(Hero_Upstar))]).toEqual([1, 1]);
  expect(new Set(errors)).toEqual(new Set(['no data yet']));
});

test('an update passes its extra value to the predicate, and the predicate runs again when missing data has arrived', () => {
  const receivedValues: unknown[] = [];
  let bag = 0;
  noticeMgr.registerCB(Hero_Upstar, (code) => receivedValues.push(code) && bag > 0, owner);
  const node = addListenerNode(Hero_Upstar);
  noticeMgr.updateNotice(Hero_Upstar, 340);
  expect(receivedValues).toEqual([undefined, 340]);
  noticeMgr.updateNotice([0, NoticeType.ALL_ACTIVITY[9999]]);
  bag = 1;
  noticeMgr.orderDone(NoticeOrder.BagData);
  expect([receivedValues.length, countDots(node)]).toEqual([3, 1]);
});

test('a dot with a module id appears only once the module is unlocked', () => {
  const moduleId = -1;
  const condition = new List(Unlock.Level, 10);
  const restoreRows = stubRows(UnlockLO.store, [[moduleId, { moduleId, condition, rewards: undefined }]]);
  let level = 9;
  UnlockMgr.Ins.setCheck(Unlock.Level, (requiredLevel) => level >= requiredLevel);
  noticeMgr.registerCB(Hero_Upstar, () => true, owner, moduleId);
  const node = addListenerNode(Hero_Upstar);
  expect(countDots(node)).toBe(0);
  level = 10;
  UnlockMgr.Ins.clearCacheByType([Unlock.Level]);
  expect(countDots(node)).toBe(1);
  restoreRows();
});

test('shows dots that are part of the layout, and dots without an id', () => {
  const sprite = new Node().addComponent(Sprite);
  noticeMgr.addNoticeListenerFromCustom(Hero_Upstar, sprite);
  expect(sprite.node.active).toBe(false);
  noticeMgr.registerCB(Hero_Upstar, () => true, owner);
  expect(sprite.node.active).toBe(true);
  noticeMgr.removeNoticeListener(Hero_Upstar);
  expect(sprite.node.active).toBe(false);

  const node = new Node();
  noticeMgr.removeNoticeImg(node);
  noticeMgr.addNoticeImg(node, { x: 30, y: 30 });
  noticeMgr.addNoticeImg(node, { x: 40, y: 40 }, 0.8);
  expect([countDots(node), node.children[0].x, node.children[0].scale]).toEqual([1, 40, 0.8]);
  noticeMgr.removeNoticeImg(node);
  expect(countDots(node)).toBe(0);
});

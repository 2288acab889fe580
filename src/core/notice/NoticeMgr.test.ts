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
const waits = function (this: typeof owner) {
  return this.waiting;
};

let notices: NoticeMgr;

beforeEach(() => {
  notices = NoticeMgr.Ins;
  owner.waiting = 0;
});

afterEach(() => {
  clearSingletons();
  Log.setSink(null);
});

function bind(id: number, node = new Node()): Node {
  notices.addNoticeListener(id, node);
  return node;
}

const dots = (node: Node) => node.children.filter((child) => child.isValid && child.active).length;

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

test('a dot appears on each node with its id, and on nodes with an id above it', () => {
  notices.setChildType(HeroMenu, [Hero_Upstar, Hero_Put_On]);
  notices.setChildType(CampaignMenu, HeroMenu);
  notices.registerCB(Hero_Upstar, waits, owner);
  const [first, second, menu, top] = [bind(Hero_Upstar), bind(Hero_Upstar), bind(HeroMenu), bind(CampaignMenu)];
  const lit = () => [first, second, menu, top].map(dots);
  expect(lit()).toEqual([0, 0, 0, 0]);

  owner.waiting = 1;
  notices.updateNotice([Hero_Put_On, Hero_Upstar]);
  expect(lit()).toEqual([1, 1, 1, 1]);
  notices.removeNoticeListener(Hero_Upstar, first);
  expect(lit()).toEqual([0, 1, 1, 1]);
  bind(Hero_Upstar, second);
  expect(lit()).toEqual([0, 1, 1, 1]);

  notices.removeCB(Hero_Upstar);
  expect(lit()).toEqual([0, 0, 0, 0]);
});

test('without a node, removing a listener removes the newest one of the id', () => {
  notices.registerCB(HeroMenu, () => true, owner);
  const [below, above] = [bind(HeroMenu), bind(HeroMenu)];
  notices.removeNoticeListener(HeroMenu);
  expect([dots(below), dots(above)]).toEqual([1, 0]);
  notices.removeNoticeListener(HeroMenu);
  notices.removeNoticeListener(HeroMenu);
  notices.removeNoticeListener(CampaignMenu);
  expect(dots(below)).toBe(0);
});

test('the predicates of a shared id are added up, each once', () => {
  const { FriendPetWorkReward, FriendPetWorkTimeMax } = NoticeType;
  notices.registerCB(FriendPetWorkReward, waits, owner);
  const end = notices.registerCB(FriendPetWorkTimeMax, () => 2, owner);
  notices.registerCB(FriendPetWorkTimeMax, waits, owner);
  const node = new Node();
  notices.addNoticeListener(FriendPetWorkReward, node, { x: 40, y: 30, scale: 0.5, type: NoticeImgTypes.HasNum });
  owner.waiting = 5;
  notices.updateNotice(FriendPetWorkReward);
  const dot = node.children[0];
  expect([dot.x, dot.y, dot.scale]).toEqual([40, 30, 0.5]);
  expect(dot.children[0].getComponent<never>('Label')).toMatchObject({ string: '7' });
  notices.addNoticeListener(FriendPetWorkReward, node, { x: 50, y: 30 });
  expect([node.children.length, dot.isValid, dot.x], 'bound again').toEqual([1, true, 50]);
  end();
  expect(dot.children[0].getComponent<never>('Label'), 'after one predicate was removed').toMatchObject({
    string: '5',
  });
});

test("circular ids and failing predicates don't affect other ids", () => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(values.at(-1)));
  notices.setChildType(HeroMenu, [HeroMenu, Hero_Upstar]);
  notices.setChildType(Hero_Upstar, HeroMenu);
  const fail = () => {
    throw 'no data yet';
  };
  notices.registerCB(Hero_Upstar, fail, owner);
  notices.registerCB(Hero_Upstar, () => 'yes', owner);
  expect([dots(bind(HeroMenu)), dots(bind(Hero_Upstar))]).toEqual([1, 1]);
  expect(new Set(errors)).toEqual(new Set(['no data yet']));
});

test('an update passes its extra value to the predicate, and data that arrives later counts', () => {
  const heard: unknown[] = [];
  let bag = 0;
  notices.registerCB(Hero_Upstar, (code) => heard.push(code) && bag > 0, owner);
  const node = bind(Hero_Upstar);
  notices.updateNotice(Hero_Upstar, 340);
  expect(heard).toEqual([undefined, 340]);
  notices.updateNotice([0, NoticeType.ALL_ACTIVITY[9999]]);
  bag = 1;
  notices.orderDone(NoticeOrder.BagData);
  expect([heard.length, dots(node)]).toEqual([3, 1]);
});

test('a dot with a module id appears only once the module is unlocked', () => {
  const moduleId = -1;
  const condition = new List(Unlock.Level, 10);
  const takeBack = stubRows(UnlockLO.store, [[moduleId, { moduleId, condition, rewards: undefined }]]);
  let level = 9;
  UnlockMgr.Ins.setCheck(Unlock.Level, (wanted) => level >= wanted);
  notices.registerCB(Hero_Upstar, () => true, owner, moduleId);
  const node = bind(Hero_Upstar);
  expect(dots(node)).toBe(0);
  level = 10;
  UnlockMgr.Ins.clearCacheByType([Unlock.Level]);
  expect(dots(node)).toBe(1);
  takeBack();
});

test('shows dots that are part of the layout, and dots without an id', () => {
  const sprite = new Node().addComponent(Sprite);
  notices.addNoticeListenerFromCustom(Hero_Upstar, sprite);
  expect(sprite.node.active).toBe(false);
  notices.registerCB(Hero_Upstar, () => true, owner);
  expect(sprite.node.active).toBe(true);
  notices.removeNoticeListener(Hero_Upstar);
  expect(sprite.node.active).toBe(false);

  const node = new Node();
  notices.removeNoticeImg(node);
  notices.addNoticeImg(node, { x: 30, y: 30 });
  notices.addNoticeImg(node, { x: 40, y: 40 }, 0.8);
  expect([dots(node), node.children[0].x, node.children[0].scale]).toEqual([1, 40, 0.8]);
  notices.removeNoticeImg(node);
  expect(dots(node)).toBe(0);
});

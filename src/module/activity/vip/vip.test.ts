import { afterEach, expect, test } from 'vitest';
import { VipLO } from '#config/tables/vip';
import { item } from '#content/tables/items';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { grant } from '#sandbox/common/trade';
import { hangUpInfo } from '#sandbox/features/campaign/pot';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mainTeamOf } from '#sandbox/features/heroes/strength';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { BagModule } from '../../bag/BagModule';
import { PlayerModule } from '../../player/PlayerModule';
import { RechargeMgr } from '../../recharge/RechargeMgr';
import { ActivityModule } from '../common/ActivityModule';
import { privilegesOf } from './privileges';

let game: FeatureHarness;
afterEach(() => game.end());

const plainText = (text: string): string => text.replace(/<[^>]*>/g, '');

test("a VIP level's page lists only the privileges that the level has", () => {
  game = createFeatureHarness();
  const emptyVipRow = Object.create(VipLO.get(0)!, Object.getOwnPropertyDescriptors(emptyRow()));
  const row = (changes: object) => Object.assign(Object.create(emptyVipRow), changes);
  const restoreRows = stubRows(VipLO.store, [
    [101, row({ goldEarnRatio: 500, friendMaxNum: 3, attr2: '[[1,100]]' })],
    [102, row({ attr1: `[[${Attr.Atk},0],[${Attr.LifeShare},50]]` })],
    [103, row({ attr1: `[[${Attr.Atk},10000],[${Attr.LifeShare},250]]` })],
    [104, row({ attr1: `[[${Attr.Atk},0]]` })],
  ]);
  const texts = [101, 102, 103, 104].map((level) => privilegesOf(level).map(({ desc }) => plainText(desc)));
  restoreRows();
  expect(texts).toEqual([
    ['挂机狗粮+5%', '好友名额：3'],
    ['全体狗将生命加成+0.5%'],
    ['全体狗将攻击+100，生命加成+2.5%'],
    [],
  ]);
});

const emptyRow = () => ({
  refreshShopTimes: 0,
  touchGoldBuyTimes: 0,
  goldEarnRatio: 0,
  friendMaxNum: 0,
  canyonBuyTimes: 0,
  attr1: '[]',
  attr2: '[]',
});

test('a VIP level gives the privileges of its page as soon as it is reached, and its gift once', async () => {
  game = createFeatureHarness((player) => {
    player.world.skipTime(Math.max(0, FIRST_MONDAY - player.now));
    raiseToLevel(player, 10);
    advanceToStage(player, 60);
  });
  GameMgr.Ins.syncTime();
  const { player } = game;
  const food = () => hangUpInfo(player).hangUpRewards?.find(({ type }) => type === Entity.EEntityTypeMoney)?.num ?? 0;
  const attack = () => mainTeamOf(player)[0].totalAttributes[Attr.Atk] ?? 0;
  const dot = () => NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(Activity.VipPrivilege));
  const passTime = (seconds: number) => player.world.transact(() => player.world.skipTime(seconds));
  await game.waitUntil('the VIP activity is open', () => ActivityModule.Ins.isOpen(Activity.VipPrivilege));
  // Ends all activities: VIP privileges work without them.
  ActivityModule.Ins.removeAllExcept([]);
  const before = attack();
  const start = food();
  passTime(HOUR);
  const normalFood = food() - start;
  expect(dot()).toBe(false);
  player.world.transact(() => grant(player, [[Entity.EEntityTypeExp, Exp.EExpTypeVip, 50]]));
  await game.waitUntil('the client has the new VIP level', () => PlayerModule.Ins.playerVip.vipLevel === 2);
  passTime(HOUR);
  expect((food() - start - normalFood) / normalFood).toBeCloseTo(1.1, 2);
  expect(attack() - before).toBe(3000);

  expect(dot()).toBe(true);
  RechargeMgr.Ins.openVipView();
  await game.waitUntilOpen('ActView94');
  const caption = () => UIMgr.Ins.getView('ActView94')!.node('btn_buy').getComponentsInChildren(Label).at(-1)!.string;
  const [, yarn] = item('yarn');
  expect(caption()).toBe('免费领取');
  const yarnBefore = BagModule.Ins.getItemNumByID(yarn);
  game.tap('btn_buy');
  await game.waitUntil('the gift is bought', () => caption() === '已兑换');
  await game.waitUntil(
    'the contents of the gift are in the bag',
    () => BagModule.Ins.getItemNumByID(yarn) === yarnBefore + 5,
  );
  for (const level of [1, 3]) RechargeMgr.Ins.getVipLevelGift(level);
  game.step();
  expect([game.shownMessages.slice(-2), BagModule.Ins.getItemNumByID(yarn)]).toEqual([
    ['该商品已无兑换次数', '尚未解锁'],
    yarnBefore + 5,
  ]);
});

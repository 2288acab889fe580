/*
 * Checks against a sandbox server how heroes leave the formation, are reset, hand over their level
 * or leave a battle team. Each test starts with a new game, a level 9 hero in the first position
 * and another hero outside the formation. Taps and requests go in through the client, and the
 * results are compared on the server, in the client or in both. Some steps break the connection or
 * enter the game again, so the order of sends and waits matters.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { getPriceBetween } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { findHero } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleFormationModule } from '../../formation/teams/BattleFormationModule';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import type { PartnerEntry } from './HeroPairPanel';
import type { ReturnedReward } from './HeroRebornPutDownPanelItem';

const HERO_LEVEL = 9;
/**
 * Price of going from level 1 to 9. It pays for the upgrade in the setup and is also the exact
 * refund expected from a reset.
 */
const upgradeCost = () => getPriceBetween(1, HERO_LEVEL, HeroUtils.getHeroLevelCfgCost);

let game: FeatureHarness;
let heroUuid: string;
let reserveHero: string;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 30;
    grant(player, [...upgradeCost(), [4, 41000501, 1]]);
  });
  [heroUuid] = HeroModule.Ins.uuidListOnPos;
  // The tests need a hero without a position, either as heir or as team member.
  reserveHero = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  // Level 9 is above 1, so putDown in HeroChangePutDownPanel opens the reset panel instead of
  // removing the hero at once.
  HeroProxy.Ins.HeroUpGradeRequest({ uuid: heroUuid, level: HERO_LEVEL });
  await game.waitUntilOpen('HangUpView');
});
afterEach(() => game.end());

/**
 * Waits for idle too, because a view such as HeroRebornPutDownPanel fills in its rewards only when
 * the server answers.
 */
async function openView(name: string, data: object): Promise<void> {
  UIMgr.Ins.openByName(name, UILayerType.View, data);
  await game.waitUntilOpen(name);
  await game.waitUntilIdle();
}

/** Level and position of a hero on the server. */
const getServerState = (uuid: string) => {
  const { level, pos } = findHero(game.player, uuid);
  return { level, pos };
};

async function chooseHero(uuid: string): Promise<void> {
  const list = game.find('heroes').getComponent(ScrollerListComponent)!;
  // The hero must be among the entries; otherwise findIndex gives -1 and there is no item to tap.
  const index = (list.dataProvider as PartnerEntry[]).findIndex(({ hero }) => hero.uuid === uuid);
  await game.tapAndWait(list.getItemByIndex(index)!);
}

test('a hero leaves the formation before it is reset, so a lost connection between the two steps does no harm', async () => {
  const resetHero = async () => {
    await openView('HeroChangePutDownPanel', { heroUuid });
    await game.tapAndWait('putDownBtn');
    expect(game.isOpen('HeroRebornPutDownPanel')).toBe(true);
    const rewards = game.find('rewardList').getComponent(ListView)!.dataProvider as ReturnedReward[];
    expect(rewards.map(({ itemData: { type, code, num } }) => [type, code, num])).toEqual(upgradeCost());
    game.tap('rebornBtn');
    expect(game.isOpen('HeroRebornPutDownPanel')).toBe(false);
  };
  const { HeroRollbackRequest } = HeroProxy.Ins;
  const sendAndDisconnect: typeof HeroRollbackRequest = (...request) => {
    HeroRollbackRequest.apply(HeroProxy.Ins, request);
    game.network.breakConnections();
  };
  // Only the reset request is cut off. The removal before it gets through, hence level 9 at
  // position 0 below.
  Object.assign(HeroProxy.Ins, { HeroRollbackRequest: sendAndDisconnect });
  await resetHero();
  await game.waitUntilIdle();
  expect(getServerState(heroUuid)).toEqual({ level: HERO_LEVEL, pos: 0 });

  game.enter();
  await game.waitUntilOpen('HangUpView');
  // Puts the hero back, because the first round left it at position 0 and the reset should again
  // start with a removal.
  HeroProxy.Ins.HeroPutOnRequest({ uuid: heroUuid });
  await resetHero();
  await game.waitUntilIdle();
  expect(getServerState(heroUuid)).toEqual({ level: 1, pos: 0 });
  expect(HeroModule.Ins.getHero(heroUuid)).toMatchObject({ level: 1, pos: 0 });
  expect(game.errors).toEqual([]);
});

test("the last hero of the formation can't be removed or reset", async () => {
  for (const uuid of HeroModule.Ins.uuidListOnPos.slice(1)) if (uuid) HeroProxy.Ins.HeroPutDownRequest({ uuid });
  await openView('HeroRebornPutDownPanel', { heroUuid });
  // The refused removal doesn't run its callback, so the reset request is never sent and only one
  // message appears.
  await game.tapAndWait('rebornBtn');
  expect(getServerState(heroUuid)).toEqual({ level: HERO_LEVEL, pos: 1 });
  expect(game.shownMessages).toEqual([errorTexts[ErrorCode.LastHero]]);
});

test('an heir takes over level and position, and the rarest heroes are offered first, even if others are stronger', async () => {
  const colorOf = ({ code = 0 }) => HeroLO.get(code)?.color ?? 0;
  const [common, rare] = [3, 6].map((color) => HeroLO.store.find((row) => row.color === color && row.initStar === 1)!);
  game.player.world.transact(() =>
    grant(
      game.player,
      [common, rare].map(({ code }) => [4, code, 1]),
    ),
  );
  // The heroes were granted directly on the server, so the client enters again before it lists
  // them.
  game.enter();
  await game.waitUntilOpen('HangUpView');
  await openView('HeroChangePutDownPanel', { heroUuid });
  await game.tapAndWait('lossLessChangeBtn');
  const offeredColors = (game.find('heroes').getComponent(ScrollerListComponent)!.dataProvider as PartnerEntry[]).map(
    ({ hero }) => colorOf(hero),
  );
  // Sorts a copy, because sort works in place and would otherwise reorder the list under test as
  // well.
  expect([offeredColors[0], offeredColors]).toEqual([rare.color, [...offeredColors].sort((a, b) => b - a)]);
  await game.tapAndWait('okBtn');
  expect(game.shownMessages.splice(0)).toEqual(['请先选择一名狗将']);
  await chooseHero(reserveHero);
  await game.tapAndWait('okBtn');
  // The two heroes swap: the heir gets level 9 and position 1, and the old hero gets level 1 and
  // position 0.
  expect([heroUuid, reserveHero].map(getServerState)).toEqual([
    { level: 1, pos: 0 },
    { level: HERO_LEVEL, pos: 1 },
  ]);
  expect(game.isOpen('HeroChangePutDownConfirmPanel')).toBe(false);
  expect(game.errors).toEqual([]);
});

test('a hero fights at the level of its partner while it is in a battle team', async () => {
  const TEAM_ID = 2;
  const getTeamHeroLevel = () => BattleFormationModule.Ins.getTrueTeamHeroInfo(TEAM_ID, reserveHero)?.level;
  const [, otherHero, removedHero] = HeroModule.Ins.uuidListOnPos;
  BattleFormationModule.Ins.changeTeam(TEAM_ID, [
    { pos: 3, uuid: reserveHero },
    { pos: 4, uuid: otherHero, partnerUuid: removedHero },
  ]);
  // Removes the partner of another team member from the formation. The remaining heroes of the team must still find
  // their partners.
  HeroProxy.Ins.HeroPutDownRequest({ uuid: removedHero });
  await openView('BattleFormationMapChangePanel', { teamId: TEAM_ID, heroUuid: reserveHero });
  await chooseHero(heroUuid);
  // Stalls the network so that the request is still on its way when the connection breaks. The
  // choice then has no effect: the team hero keeps its own level 1 and the panel stays open.
  game.network.isStalled = true;
  game.tap('okBtn');
  game.network.breakConnections();
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect([getTeamHeroLevel(), game.isOpen('BattleFormationMapChangePanel')]).toEqual([1, true]);
  game.connect();
  await game.waitUntilIdle();
  // The partner picked before the break is still chosen, so a second tap is enough.
  await game.tapAndWait('okBtn');
  expect([getTeamHeroLevel(), game.isOpen('BattleFormationMapChangePanel')]).toEqual([HERO_LEVEL, false]);

  game.enter();
  await game.waitUntilOpen('HangUpView');
  expect(getTeamHeroLevel(), 'after a reload').toBe(HERO_LEVEL);
  await openView('BattleFormationMapChangePanel', { teamId: TEAM_ID, heroUuid: reserveHero });
  await game.tapAndWait('putDownBtn');
  const remainingTeam = [{ pos: 4, uuid: otherHero }];
  expect(BattleFormationModule.Ins.getTeam(TEAM_ID)).toEqual(remainingTeam);
  await openView('BattleFormationMapChangePanel', { teamId: TEAM_ID, heroUuid: otherHero });
  // Clears earlier messages, because exactly two refusals are expected: one from the button and
  // one from the direct changeTeam call.
  game.shownMessages.length = 0;
  await game.tapAndWait('putDownBtn');
  BattleFormationModule.Ins.changeTeam(TEAM_ID, []);
  await game.waitUntilIdle();
  const errorText = errorTexts[ErrorCode.LastHero];
  expect([BattleFormationModule.Ins.getTeam(TEAM_ID), game.shownMessages]).toEqual([
    remainingTeam,
    [errorText, errorText],
  ]);
});

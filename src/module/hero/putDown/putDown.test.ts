import { afterEach, beforeEach, expect, test } from 'vitest';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { priceBetween } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { progress } from '#sandbox/features/campaign/progress';
import { findHero } from '#sandbox/features/heroes/roster';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleFormationModule } from '../../formation/teams/BattleFormationModule';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import type { PartnerEntry } from './HeroPairPanel';
import type { ReturnedReward } from './HeroRebornPutDownPanelItem';

const LEVEL = 9;
const price = () => priceBetween(1, LEVEL, HeroUtils.getHeroLevelCfgCost);

let game: FeatureHarness;
let heroUuid: string;
let spare: string;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    progress(player).sectionId = 30;
    grant(player, [...price(), [4, 41000501, 1]]);
  });
  [heroUuid] = HeroModule.Ins.uuidListOnPos;
  spare = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  HeroProxy.Ins.HeroUpGradeRequest({ uuid: heroUuid, level: LEVEL });
  await game.untilOpen('HangUpView');
});
afterEach(() => game.end());

async function open(name: string, data: object): Promise<void> {
  UIMgr.Ins.openByName(name, UILayerType.View, data);
  await game.untilOpen(name);
  await game.waitUntilIdle();
}

/** Level and position of a hero on the server. */
const truth = (uuid: string) => {
  const { level, pos } = findHero(game.player, uuid);
  return { level, pos };
};

async function choose(uuid: string): Promise<void> {
  const list = game.find('heroes').getComponent(ScrollerListComponent)!;
  const index = (list.dataProvider as PartnerEntry[]).findIndex(({ hero }) => hero.uuid === uuid);
  await game.tapAndWait(list.getItemByIndex(index)!);
}

test('a hero leaves the formation before it is reset, so a lost connection between the two steps does no harm', async () => {
  const rebirth = async () => {
    await open('HeroChangePutDownPanel', { heroUuid });
    await game.tapAndWait('putDownBtn');
    expect(game.isOpen('HeroRebornPutDownPanel')).toBe(true);
    const rewards = game.find('rewardList').getComponent(ListView)!.dataProvider as ReturnedReward[];
    expect(rewards.map(({ itemData: { type, code, num } }) => [type, code, num])).toEqual(price());
    game.tap('rebornBtn');
    expect(game.isOpen('HeroRebornPutDownPanel')).toBe(false);
  };
  const { HeroRollbackRequest } = HeroProxy.Ins;
  const sendAndLoseLine: typeof HeroRollbackRequest = (...request) => {
    HeroRollbackRequest.apply(HeroProxy.Ins, request);
    game.network.cut();
  };
  Object.assign(HeroProxy.Ins, { HeroRollbackRequest: sendAndLoseLine });
  await rebirth();
  await game.waitUntilIdle();
  expect(truth(heroUuid)).toEqual({ level: LEVEL, pos: 0 });

  game.enter();
  await game.untilOpen('HangUpView');
  HeroProxy.Ins.HeroPutOnRequest({ uuid: heroUuid });
  await rebirth();
  await game.waitUntilIdle();
  expect(truth(heroUuid)).toEqual({ level: 1, pos: 0 });
  expect(HeroModule.Ins.getHero(heroUuid)).toMatchObject({ level: 1, pos: 0 });
  expect(game.errors).toEqual([]);
});

test("the last hero of the formation can't be removed or reset", async () => {
  for (const uuid of HeroModule.Ins.uuidListOnPos.slice(1)) if (uuid) HeroProxy.Ins.HeroPutDownRequest({ uuid });
  await open('HeroRebornPutDownPanel', { heroUuid });
  await game.tapAndWait('rebornBtn');
  expect(truth(heroUuid)).toEqual({ level: LEVEL, pos: 1 });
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
  game.enter();
  await game.untilOpen('HangUpView');
  await open('HeroChangePutDownPanel', { heroUuid });
  await game.tapAndWait('lossLessChangeBtn');
  const offered = (game.find('heroes').getComponent(ScrollerListComponent)!.dataProvider as PartnerEntry[]).map(
    ({ hero }) => colorOf(hero),
  );
  expect([offered[0], offered]).toEqual([rare.color, [...offered].sort((a, b) => b - a)]);
  await game.tapAndWait('okBtn');
  expect(game.shownMessages.splice(0)).toEqual(['请先选择一名狗将']);
  await choose(spare);
  await game.tapAndWait('okBtn');
  expect([heroUuid, spare].map(truth)).toEqual([
    { level: 1, pos: 0 },
    { level: LEVEL, pos: 1 },
  ]);
  expect(game.isOpen('HeroChangePutDownConfirmPanel')).toBe(false);
  expect(game.errors).toEqual([]);
});

test('a hero of a battle team fights at the level of its resonance partner until it leaves the team', async () => {
  const TEAM = 2;
  const teamHero = () => BattleFormationModule.Ins.getTrueTeamHeroInfo(TEAM, spare)?.level;
  const [, other, leaver] = HeroModule.Ins.uuidListOnPos;
  BattleFormationModule.Ins.changeTeam(TEAM, [
    { pos: 3, uuid: spare },
    { pos: 4, uuid: other, partnerUuid: leaver },
  ]);
  // Removes the partner of another hero of the team. The remaining heroes must still find their partners.
  HeroProxy.Ins.HeroPutDownRequest({ uuid: leaver });
  await open('BattleFormationMapChangePanel', { teamId: TEAM, heroUuid: spare });
  await choose(heroUuid);
  game.network.isStalled = true;
  game.tap('okBtn');
  game.network.cut();
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect([teamHero(), game.isOpen('BattleFormationMapChangePanel')]).toEqual([1, true]);
  game.connect();
  await game.waitUntilIdle();
  await game.tapAndWait('okBtn');
  expect([teamHero(), game.isOpen('BattleFormationMapChangePanel')]).toEqual([LEVEL, false]);

  game.enter();
  await game.untilOpen('HangUpView');
  expect(teamHero(), 'after a reload').toBe(LEVEL);
  await open('BattleFormationMapChangePanel', { teamId: TEAM, heroUuid: spare });
  await game.tapAndWait('putDownBtn');
  const rest = [{ pos: 4, uuid: other }];
  expect(BattleFormationModule.Ins.getTeam(TEAM)).toEqual(rest);
  await open('BattleFormationMapChangePanel', { teamId: TEAM, heroUuid: other });
  game.shownMessages.length = 0;
  await game.tapAndWait('putDownBtn');
  BattleFormationModule.Ins.changeTeam(TEAM, []);
  await game.waitUntilIdle();
  const refusal = errorTexts[ErrorCode.LastHero];
  expect([BattleFormationModule.Ins.getTeam(TEAM), game.shownMessages]).toEqual([rest, [refusal, refusal]]);
});

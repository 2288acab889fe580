import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { setUpGuildWar } from '#test/gallery/samples/guildWarMap';
import { stubStorage } from '#test/harness/stubStorage';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import '#component/registerComponents';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarBattleStatus as State } from '../GuildWarType';
import { GuildWarMainView } from './GuildWarMainView';
import { GuildWarResultView } from './GuildWarResultView';
import { ROUTE_KEYS } from './mapPositions';
import { getRouteStateAt } from './routeTimes';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
  stubStorage();
});
afterEach(() => {
  harness.end();
  vi.unstubAllGlobals();
});

/** Start of the battle, in seconds from the start of the round. */
const BATTLE_START = 255;

test('the state of a route depends only on the time', () => {
  const route = { index: 1, result: Result.EBattleResultWin, records: [{ battleDt: 115 }, { battleDt: 127 }] };
  // The soldiers of the upper route meet 9 seconds after the start of the battle. The winner has left the route 4.7
  // seconds after the last duel.
  const states = [100, 108.9, 109.1, 126.9, 127, 131.6, 131.8].map((now) => getRouteStateAt(route, 100, now).status);
  const { Start, Fighting, FightEnd, Waiting } = State;
  expect(states).toEqual([Start, Start, Fighting, Fighting, FightEnd, FightEnd, Waiting]);
  // Without a duel, the fight ends as soon as the soldiers meet.
  expect(getRouteStateAt({ index: 1 }, 100, 110).status).toBe(FightEnd);
});

async function openMap(): Promise<void> {
  UIMgr.Ins.open(GuildWarMainView, UILayerType.View);
  await harness.waitForLoading();
}

/** Everything that moves or changes on the map. */
const getMapState = () => ({
  soldiers: [1, 2, 3, 4, 5, 6].map((slot) => harness.find(`model_0${slot}`)).map(({ x, y }) => [x, y]),
  towers: ROUTE_KEYS.flatMap((routeKey) => ['l', 'r'].map((side) => `ta_${routeKey}_${side}`)).map(getPicturePath),
  crystals: ['ta_shuijin_l', 'ta_shuijin_r'].map(getPicturePath),
  duels: ROUTE_KEYS.map((routeKey) => harness.find(`duel_${routeKey}`).active),
});
const getPicturePath = (name: string) => harness.find(name).getComponent(GameSprite)!.source;

// At these times, the soldiers are walking, the soldiers are fighting, one route is finished, two routes are finished,
// and all three routes are finished.
test.each([6, 30, 47, 53, 70])(
  'opening the map %d seconds after the start shows the same as watching from the start',
  async (seconds) => {
    const mapStates = [];
    for (const openedAt of [0, seconds - 2]) {
      setUpGuildWar(BATTLE_START + openedAt);
      await openMap();
      harness.step(seconds - openedAt);
      mapStates.push(getMapState());
      UIMgr.Ins.close(GuildWarMainView);
      UIMgr.Ins.close(GuildWarResultView);
      await harness.waitForLoading();
    }
    const [watchedFromStart, openedLater] = mapStates;
    expect({ ...openedLater, soldiers: 0 }).toEqual({ ...watchedFromStart, soldiers: 0 });
    for (const [i, [x, y]] of openedLater.soldiers.entries()) {
      const [expectedX, expectedY] = watchedFromStart.soldiers[i];
      expect(Math.hypot(x - expectedX, y - expectedY), `soldier ${i + 1}`).toBeLessThan(12);
    }
  },
);

test('shows no soldiers on the other side if the guild has no opponent', async () => {
  setUpGuildWar(BATTLE_START + 6);
  const { Ins } = GuildWarModule;
  Ins.setLeagueInfo({ self: Ins.self, zoneInfo: Ins.zoneInfo });
  Ins.setRecords(ROUTE_KEYS.map((_, i) => ({ index: i + 1, result: Result.EBattleResultWin })));
  await openMap();
  const isVisible = (slot: number) => Math.abs(harness.find(`model_0${slot}`).x) < 1000;
  expect([1, 2, 3, 4, 5, 6].filter(isVisible)).toEqual([4, 5, 6]);
  expect([Ins.isAchieve(), Ins.hasMatch]).toEqual([true, true]);
});

test('redraws the battle after the page was suspended, and shows the result only once', async () => {
  setUpGuildWar(BATTLE_START + 20, 56);
  await openMap();
  harness.step(2);
  expect(GuildWarModule.Ins.battleStatus.getValue(1)).toBe(State.Fighting);
  // The last tower still falls after the battle phase has ended.
  harness.clock.step(33_000);
  harness.step(1.1);
  expect([1, 2, 3].map((route) => GuildWarModule.Ins.battleStatus.getValue(route))).toEqual([
    State.Waiting,
    State.FightEnd,
    State.Waiting,
  ]);
  expect(UIMgr.Ins.isOpen(GuildWarResultView)).toBe(false);
  harness.step(12);
  await harness.waitForLoading();
  expect(UIMgr.Ins.isOpen(GuildWarResultView)).toBe(true);
  UIMgr.Ins.close(GuildWarResultView);
  UIMgr.Ins.close(GuildWarMainView);
  await openMap();
  expect(UIMgr.Ins.isOpen(GuildWarResultView)).toBe(false);
});

/*
 * Plays the arena through its real main view against a sandbox that acts as the server. Each test
 * gets a new harness with the view already open, taps nodes by name, waits until the game is idle,
 * and compares labels with expected values. `arena()` reads the client's data, while `arenaDayOf`
 * and `arenaInfoOf` read the sandbox's, so a test can tell whether both agree. Data that changes
 * in a fight reaches the labels only after the result is closed, which is why many tests close it
 * before they check them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { EntranceTimeLO } from '#config/tables/activity';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR } from '#define/Time';
import { Toggle } from '#engine/form/Toggle';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle, SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { Challenge_SeasonArena_C2S } from '#proxy/SeasonArenaProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { arenaDayOf, arenaInfoOf, pushArenaState } from '#sandbox/features/seasonArena/arenaDay';
import { fightHistoryOf } from '#sandbox/features/seasonArena/fights';
import { changePoints } from '#sandbox/features/seasonArena/season';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { isExtra, omitOptionalFields } from '#test/harness/omitOptionalFields';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { PveEntranceConfig } from '../entrance/PveEntranceConfig';
import { formatPoints } from './SeasonArenaBattleRecordItem';
import { SeasonArenaMainView } from './SeasonArenaMainView';
import { SeasonArenaModule } from './SeasonArenaModule';
import { getSecondsUntilSeasonEnd } from './seasonEnd';

const BATTLE_TYPE = Battle.EBattleTypeSeasonArena;

let game: FeatureHarness;

beforeEach(async () => {
  // Prepares each player passed in, not only the one under test, before the view opens.
  game = createFeatureHarness((...players) => {
    for (const player of players) {
      campaignState(player).sectionId = 60;
      for (const hero of formationOf(player)) hero.level = 60;
    }
  });
  // Has to precede the view, which calls `BattleMgr` as soon as it registers its events.
  BattleMgr.Ins.init(engine.root);
  UIMgr.Ins.open(SeasonArenaMainView, UILayerType.FullScreen);
  await game.waitUntilIdle();
});
afterEach(() => {
  // Without this, the replaced getter of the shared configuration row in the last test would stay
  // in place.
  vi.restoreAllMocks();
  game.end();
});

const arena = () => SeasonArenaModule.Ins;
const labelText = (name: string) => game.find(name).getComponent(Label)!.string;
/**
 * Takes the last row by default. The test with the shortened list relies on this, because it
 * removes exactly that rival.
 */
const attackButton = (row = 5) => game.find(`rival${row}`).find('challenge_Btn')!;
const tickets = () => arena().costLoader?.hasNum;

/** Waits until the fight is over and its result is shown. */
async function waitForResult(): Promise<void> {
  await game.waitUntil('the result view is open', () => game.isOpen('BattleResultView'));
  // An open view may still be loading, and its labels are read right after this function.
  await game.waitForLoading();
}
/**
 * Closing the result releases the withheld arena data, so the labels of the main view are current
 * only after the wait.
 */
async function closeResult(): Promise<void> {
  UIMgr.Ins.close('BattleResultView');
  await game.waitUntilIdle();
}

test('updates points and rank when the result is closed; a double tap starts one fight, and the first fight of a day is free', async () => {
  const before = [labelText('my_integral_lb'), labelText('my_ranking_lb')];
  expect(before[1]).toBe('我的排名：未上榜');
  game.tapTwice(attackButton());
  await game.waitForLoading();
  // The fight has been counted once in spite of two taps, and all 5 tickets are left because it
  // was free.
  expect([arenaDayOf(game.player).dailyCount, tickets()]).toEqual([1, 5]);
  await waitForResult();
  const points = labelText('grade_lb_l');
  // The result is still open, so the main view must not give away the new points or rank yet.
  expect([labelText('my_integral_lb'), labelText('my_ranking_lb')]).toEqual(before);
  expect(points).toMatch(/^积分：[+-]\d+$/);
  await closeResult();
  // `slice(3)` cuts off the three characters of 积分：, and `Number` accepts the sign that remains.
  // With 1300 points before and 积分：+18 in the result, the label must be 1318.
  expect(labelText('my_integral_lb')).toBe(String(Number(before[0]) + Number(points.slice(3))));
  expect(labelText('my_ranking_lb')).toMatch(/\d$/);

  // The free fight is used up, so this one takes a ticket: 5 become 4.
  game.tap(attackButton());
  await waitForResult();
  await closeResult();
  expect(tickets()).toBe(4);
  // Moving the clock isn't enough: `updateData` makes the modules request their data for the new
  // day. The free fight is back then, and the tickets rise from 4 to 9.
  game.clock.step(DAY * 1000);
  ModuleMgr.Ins.updateData();
  await game.waitUntilIdle();
  expect([arena().isNextFightFree, tickets(), arena().rivals.length]).toEqual([true, 9, 6]);
});

test("updates the points to gain from rivals when the player's own points change", async () => {
  // Changes only the player's own points. The rivals stay the same, but their `gain` doesn't, and
  // the rows are redrawn because the module compares that field too.
  changePoints(game.player, 1000);
  pushArenaState(game.player);
  await game.waitUntilIdle();
  const gains = arenaInfoOf(game.player).rivals!.map(({ gain }) => `胜 +${gain}`);
  expect(gains.map((_, row) => game.find(`rival${row}`).find('gain_lb')!.getComponent(Label)!.string)).toEqual(gains);
});

test('shows the result at once if fights are skipped, and the right points for each of two results', async () => {
  game.tap('skip_battle_gp');
  expect([arena().isSkipping, game.find('skip_battle_gp').getComponent(Toggle)!.isChecked]).toEqual([true, true]);
  game.tap(attackButton());
  await game.waitForLoading();
  // With skipping on, the module asks for the result directly and never starts the battle, so no
  // battle frame may open.
  expect([game.isOpen('BattleResultView'), game.isOpen('BattleFrame')]).toEqual([true, false]);
  const firstPoints = labelText('grade_lb_l');
  // Starts a second fight while the result of the first one is still open.
  arena().challenge(arenaInfoOf(game.player).rivals![0].baseInfo!.playerId!);
  await game.waitUntilIdle();
  // Read before the first result is closed, because closing it resets `extInfo`. At this moment it
  // holds the points of the second fight, while the open result must still show those of the
  // first.
  const { grade = 0 } = arena().extInfo ?? {};
  expect(labelText('grade_lb_l')).toBe(firstPoints);
  await closeResult();
  // The second result finds its points by the uuid of its fight, as `extInfo` is already
  // undefined. A negative number brings its own sign, so only 0 and above need a plus: 0 gives +0,
  // and -9 stays -9.
  expect(labelText('grade_lb_l')).toBe(`积分：${grade < 0 ? '' : '+'}${grade}`);
  await closeResult();
  expect(BattleModule.Ins.getRuntime(BATTLE_TYPE).isInBattle).toBe(false);
});

test('shows points and new rivals even if the server leaves out optional fields', async () => {
  // Makes the sandbox drop the extra fields, so the client has to request the missing data itself.
  omitOptionalFields(isExtra);
  // Reads the points from the sandbox, so the expected change doesn't depend on what the client
  // shows.
  const points = () => arenaInfoOf(game.player).info.grade;
  const before = points();
  game.tap(attackButton());
  await waitForResult();
  const change = points() - before;
  expect(labelText('grade_lb_l')).toBe(`积分：${change < 0 ? '' : '+'}${change}`);
  await closeResult();
  expect([labelText('my_integral_lb'), arena().rivals.length]).toEqual([String(points()), 6]);
});

test('refuses an attack on a rival who has left the list, and then updates the list', async () => {
  // Removes the sixth rival in the sandbox without telling the client, whose row 5 still offers
  // him.
  arenaDayOf(game.player).rivals = arenaDayOf(game.player).rivals.slice(0, 5);
  await game.tapAndWait(attackButton());
  expect(game.shownMessages).toEqual(['对手已更新，请重新选择']);
  await game.tapAndWait(attackButton(0));
  // A count of 1 shows that the refused attack used up no fight and that the attack on row 0 went
  // through.
  expect(arenaDayOf(game.player).dailyCount).toBe(1);
});

test("a tap on a row shows the rival's team, from which the fight can be started", async () => {
  // The background of the row is the button for the team; `challenge_Btn` would attack at once.
  await game.tapAndWait(game.find('rival2').find('bg')!);
  expect(game.isOpen('CommonStageInfoView')).toBe(true);
  expect(game.find('pos1').find('heroName')!.getComponent(Label)!.string).not.toBe('');
  await game.tapAndWait('challengeBtn');
  expect(arenaDayOf(game.player).dailyCount).toBe(1);
});

test('shows an attack on the player at once, lists it in the records, and can replay it', async () => {
  const { otherClient, player } = game;
  player.world.transact(() => {
    // Number of the current day at UTC+8, so that the list set below counts as today's. At 17:00
    // UTC on day 100, the added 8 hours already give day 101.
    arenaDayOf(otherClient.player).day = Math.floor((player.now + 8 * HOUR) / DAY);
    arenaDayOf(otherClient.player).rivals = [player.id];
  });
  const before = Number(labelText('my_integral_lb'));
  otherClient.ask(Challenge_SeasonArena_C2S, { playerId: player.id });
  await game.waitUntilIdle();
  const { defenceKeyStr = '' } = fightHistoryOf(player).list[0];
  // `rKey` is the defender's total after the fight, not the change. The label must show it without
  // any result being closed, since the player hasn't fought.
  expect(Number(labelText('my_integral_lb'))).toBe(JSON.parse(defenceKeyStr).rKey);
  expect([Number(labelText('my_integral_lb')) === before, game.find('news').active]).toEqual([false, true]);

  await game.tapAndWait('record_detail_Btn');
  const records = game.find('records').getComponent(ScrollerListComponent)!;
  // Opening the records also clears the red dot that the attack has caused.
  expect([records.dataProvider.length, game.find('news').active]).toEqual([1, false]);
  game.tap(records.getItemByIndex(0)!.find('detail_Btn')!);
  await game.waitUntil(
    'the replay is running',
    () => BattleModule.Ins.getRuntime(Battle.EBattleTypeBattleBack).isInBattle,
  );
  // The attacker has received one battle, the attack itself. The defender's replay must not send
  // him another.
  expect(otherClient.receivedPushes(SBattleInfoP_Battle_S2C).length).toBe(1);
});

// biome-ignore format: one case a line
test.each([
  ['{"pKey":1300,"rKey":1318}', '<color=#F5C84C>积分：1318</color><color=#47d222><outline color=#000000 width=1>(+18)</outline></color>'],
  ['{"pKey":1300,"rKey":1300}', '<color=#F5C84C>积分：1300</color><color=#47d222><outline color=#000000 width=1>(+0)</outline></color>'],
  ['{"pKey":1300,"rKey":1291}', '<color=#F5C84C>积分：1291</color><color=#FF4E4E><outline color=#000000 width=1>(-9)</outline></color>'],
])('formats the points in %s', (keys, expected) => {
  // The number in brackets is `rKey` minus `pKey`, for example 1291 - 1300 = -9. A difference of 0
  // is formatted like a gain, in green and with a plus.
  expect(formatPoints(keys)).toBe(expected);
});

test('the season ends after its last weekday, and the arena is listed among the challenge modes', () => {
  // Months count from 0, so this is a Sunday in January at 23:00, one hour before the season ends.
  const sunday = new Date(2026, 0, 11, 23).getTime() / 1000;
  // Adds the distance between the wanted and the current server time, whatever the offset was
  // before.
  TimerManager.Ins.serverOffset += sunday - TimerManager.Ins.getServerTime(false);
  expect(getSecondsUntilSeasonEnd()).toBe(HOUR);
  expect(PveEntranceConfig.visibleEntries.map(({ moduleId }) => moduleId)).toContain(Module.SeasonArena);
});

test('the screen also opens between two seasons, and shows 0 seconds left', async () => {
  const row = EntranceTimeLO.get(Module.SeasonArena)!;
  // Replaces the opening times of the arena, so that the clock, once moved, stands between two
  // seasons.
  vi.spyOn(row, 'timeConfig', 'get').mockReturnValue('[[[0,0,0],[22,0,0],[1,2]]]');
  game.clock.step(3 * DAY * 1000);
  UIMgr.Ins.open(SeasonArenaMainView, UILayerType.FullScreen);
  await game.waitUntilIdle();
  // The remaining time must stop at 0 instead of turning negative, and opening the view must cause
  // no errors.
  expect([labelText('remaining_time_lb'), game.errors]).toEqual(['0秒', []]);
});

/*
 * Plays whole fights through the real manager, module and screen, to check that fights and screens
 * stay independent. A fight has to finish even if its screen is closed, replaced or still loading,
 * and pauses or loading scenes mustn't carry over to the next fight. Adding a battle triggers the
 * listener from `beforeEach`, which starts it; its end is recorded in `finishedUuids`, which the
 * tests compare.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { BattleAIMode } from '#rules/battle/BattleClientDef';
import { readTables } from '#sandbox/core/tables';
import { createEvenTeams } from '#test/harness/fights';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleMgr } from '../BattleMgr';
import { BattleModule } from '../BattleModule';
import { BattleFrame } from './BattleFrame';

// Loads the modules for their top-level code, such as class decorators. Test files are left out,
// as loading them would register their tests here too.
import.meta.glob(
  ['../**/*.ts', '../../common/field/*.ts', '../../../rules/**/*.ts', '!**/*.test.ts', '!**/*.layout.ts'],
  { eager: true },
);

const { EBattleTypePvP: pvpType, EBattleTypeBattleBack: replay } = Type;

let harness: ViewHarness;
/** Ids of the fights that were played to their end. */
let finishedUuids: string[];

beforeAll(readTables);

beforeEach(() => {
  harness = createViewHarness();
  Log.setSink(() => {});
  finishedUuids = [];
  BattleMgr.Ins.init(engine.root);
  for (const type of [pvpType, replay]) {
    // `push` returns the new length, which is at least 1, so the callback records the id and
    // always returns false.
    BattleModule.Ins.setConfig(type, { name: 'test', openResultView: (uuid) => finishedUuids.push(uuid) === 0 });
    BattleMgr.Ins.addListener(type, (_, [uuid]) => {
      // Limits the fight to 3 rounds before it starts, so that it can end within the time that the
      // tests advance.
      Object.assign(BattleModule.Ins.getBattleByUUID(uuid)!, { aiMode: BattleAIMode.NORMAL, maxRound: 3 });
      BattleMgr.Ins.startBattle(type);
    });
  }
});

afterEach(() => {
  BattleModule.Ins.onExitGame();
  harness.end();
  Log.setSink(null);
});

const addBattle = (uuid: string, battleType: Type) =>
  BattleModule.Ins.addNewBattle({ uuid, battleType, teams: createEvenTeams(1) });

/** Advances the engine in large steps of a quarter of a second, as fights take long. */
function advanceSeconds(seconds: number): void {
  // 90 seconds take 360 steps.
  for (let passed = 0; passed < seconds; passed += 0.25) engine.step(0.25);
}

const isLoading = () => harness.find('loading').active;

async function addLoadingBattle(uuid: string): Promise<void> {
  addBattle(uuid, pvpType);
  // Waits only until the screen opens, so that the test continues while the fight is still
  // loading.
  while (!UIMgr.Ins.isOpen('BattleFrame')) await harness.yieldToEventLoop();
  expect(isLoading()).toBe(true);
}

// Both types use `BattleFrame` here, so the second fight takes the screen from the first.
test('a fight is still played if its screen opens for another fight', async () => {
  addBattle('a', pvpType);
  addBattle('b', replay);
  await harness.waitForLoading();
  advanceSeconds(90);
  // Sorted, because either fight may end first.
  expect(finishedUuids.sort()).toEqual(['a', 'b']);
});

test('a fight is still played if it loses its screen while loading', async () => {
  await addLoadingBattle('a');
  addBattle('b', replay);
  await harness.waitForLoading();
  advanceSeconds(90);
  expect(finishedUuids.sort()).toEqual(['a', 'b']);
});

test('a fight never starts if its record is removed while it loads', async () => {
  await addLoadingBattle('a');
  BattleModule.Ins.removeBattle('a');
  await harness.waitForLoading();
  // Gives a fight that starts late the time to show up.
  advanceSeconds(2);
  expect([BattleMgr.Ins.sceneOf(pvpType).battleUUID, UIMgr.Ins.isOpen('BattleFrame')]).toEqual(['', false]);
});

test("a loading scene that the player left early doesn't show up for the next fight", async () => {
  await addLoadingBattle('a');
  await harness.waitForLoading();
  // The loading scene is still visible here, so closing the views has to hide it.
  expect(isLoading()).toBe(true);
  UIMgr.Ins.closeAllViewAndPanel();
  advanceSeconds(90);
  expect(finishedUuids).toEqual(['a']);
  addBattle('b', pvpType);
  // Checked before any further step, when only a leftover loading scene could be visible.
  expect(isLoading()).toBe(false);
});

test('the loading scene blocks taps on the buttons behind it', async () => {
  await addLoadingBattle('a');
  harness.step(0.5);
  // The button lies under the loading scene, so the tap must not reach the fight.
  harness.tap('btn_pause');
  expect(BattleMgr.Ins.sceneOf(pvpType).isPaused).toBe(false);
});

// Both fights have the same type and so share one scene, where a leftover pause would stop the
// second.
test("a pause ends with the fight or its screen, and doesn't affect the next fight", async () => {
  const text = () => harness.find('btn_pause').find('text')!.getComponent(Label)!.string;
  addBattle('a', pvpType);
  addBattle('b', pvpType);
  await harness.waitForLoading();
  advanceSeconds(2);
  harness.tap('btn_pause');
  advanceSeconds(90);
  // Neither fight ends in 90 seconds, as the first is paused and the second waits for it.
  expect([finishedUuids, text()]).toEqual([[], '继续']);
  harness.tap('btn_skip');
  advanceSeconds(1);
  expect([finishedUuids, text()]).toEqual([['a'], '暂停']);
  harness.tap('btn_pause');
  // Closing the screen has to lift the pause, or the second fight could never end.
  UIMgr.Ins.closeAllViewAndPanel();
  advanceSeconds(90);
  expect(finishedUuids).toEqual(['a', 'b']);
});

test('a type of fights can have its own screen, which replaces the common one', async () => {
  @RefClass
  class OtherFrame extends BattleFrame {}
  const { name } = OtherFrame;
  // Copies the existing configuration, so that fights with their own screen still report their
  // end.
  BattleModule.Ins.setConfig(replay, { ...BattleModule.Ins.getConfig(replay)!, frame: name });
  const getOpenStates = () => ['BattleFrame', name].map((view) => UIMgr.Ins.isOpen(view));
  addBattle('a', pvpType);
  await harness.waitForLoading();
  expect(getOpenStates()).toEqual([true, false]);
  addBattle('b', replay);
  await harness.waitForLoading();
  expect(getOpenStates()).toEqual([false, true]);
  advanceSeconds(90);
  expect([finishedUuids.sort(), getOpenStates()]).toEqual([
    ['a', 'b'],
    [false, false],
  ]);
});

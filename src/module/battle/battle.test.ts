/*
 * Runs whole fights through BattleModule and BattleMgr without a server and checks the order in
 * which a feature hears about them. Tests register a feature for a fight type, add records, and
 * step the harness until enough entries are in `events`, the log that the listeners share. An
 * `over` entry is written when the feature is asked to show a result, and a `closed` entry when
 * that result is closed. The harness and the log are created anew for each test.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { BattleAIMode } from '#rules/battle/BattleClientDef';
import { readTables } from '#sandbox/core/tables';
import { createEvenTeams } from '#test/harness/fights';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleMgr } from './BattleMgr';
import { BattleModule, BattleModuleEventType } from './BattleModule';

let harness: ViewHarness;
/** Events that the feature has received, in order. */
let events: string[];

beforeAll(readTables);

beforeEach(() => {
  harness = createViewHarness();
  // Drops log output during a test. `afterEach` undoes this by passing null.
  Log.setSink(() => {});
  events = [];
  const scenes = new Node('scenes');
  engine.root.addChild(scenes);
  BattleMgr.Ins.init(scenes);
  // A record that was removed too early would be logged as `closed undefined`, so the comparisons
  // with the expected lists would fail.
  BattleModule.Ins.addListener(BattleModuleEventType.BattleViewClose, (_, [{ uuid }]) => {
    // The record must still exist during this event.
    events.push(`closed ${BattleModule.Ins.getBattleByUUID(uuid)?.uuid}`);
  });
});

afterEach(() => {
  BattleModule.Ins.onExitGame();
  harness.end();
  Log.setSink(null);
});

/** Registers a feature whose fights are simulated by the client. */
function registerFeature(type: Type, openResultView?: (uuid: string) => boolean) {
  BattleModule.Ins.setConfig(type, { name: 'test', hasOwnScreen: true, openResultView });
  BattleMgr.Ins.addListener(type, (_, [uuid]) => {
    const record = BattleModule.Ins.getBattleByUUID(uuid)!;
    // The record has to be filled in before `startBattle`, which receives only the type and not
    // these settings.
    record.aiMode = BattleAIMode.NORMAL;
    record.maxRound = 3;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: type });
    BattleMgr.Ins.startBattle(type);
  });
}

const addBattle = (uuid: string, battleType: Type) =>
  BattleModule.Ins.addNewBattle({ uuid, battleType, teams: createEvenTeams(1) });

function stepUntil(condition: () => boolean): void {
  // The limit turns a fight that never gets there into a failed expectation instead of an endless
  // loop.
  for (let i = 0; i < 10_000 && !condition(); i++) harness.step();
  expect(condition()).toBe(true);
}

test('fights of one type play one after another, and each record exists until its result is closed', () => {
  registerFeature(Type.EBattleTypeHangUpSystem, (uuid) => {
    const { result, entityLifeResult } = BattleModule.Ins.getBattleByUUID(uuid)!;
    events.push(`over ${uuid} ${result} ${entityLifeResult.length}`);
    // False means that no view was opened, so the fight counts as closed without a further call,
    // and `closed a` follows `over a`.
    return false;
  });
  addBattle('a', Type.EBattleTypeHangUpSystem);
  addBattle('b', Type.EBattleTypeHangUpSystem);
  // Two fights with two entries each, `over` and `closed`, make four.
  stepUntil(() => events.length === 4);
  expect(events).toEqual(['over a 2 10', 'closed a', 'over b 2 10', 'closed b']);
  expect(BattleModule.Ins.getBattleByUUID('a')).toBeUndefined();
  expect(BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle).toBe(false);
});

test('the next fight starts after one was replayed, or after its record was removed', () => {
  registerFeature(Type.EBattleTypeFriend, (uuid) => {
    events.push(`over ${uuid}`);
    if (events.length === 1) BattleMgr.Ins.replayBattle(uuid);
    // Evaluated after the push. The first end of `a` makes the length 1, so the fight is replayed
    // and true keeps its result open. The second end makes it 2, so false lets the result close.
    // That is why `over a` appears twice but `closed a` once.
    return events.length === 1;
  });
  addBattle('a', Type.EBattleTypeFriend);
  stepUntil(() => events.length === 3);
  expect(events).toEqual(['over a', 'over a', 'closed a']);

  addBattle('b', Type.EBattleTypeFriend);
  addBattle('c', Type.EBattleTypeFriend);
  harness.step(0.2);
  // Removes `b` while `c` is waiting behind it. Neither `over b` nor `closed b` may be logged, so
  // the next entries after the first three belong to `c`.
  BattleModule.Ins.removeBattle('b');
  stepUntil(() => events.length === 5);
  expect(events.slice(3)).toEqual(['over c', 'closed c']);
});

test('a result is shown in the common view if the feature has none', () => {
  BattleModule.Ins.addListener(BattleModuleEventType.CustomResultView, (_, [uuid]) => events.push(`custom ${uuid}`));
  BattleModule.Ins.addListener(BattleModuleEventType.OneBattleOver, (_, [uuid]) => events.push(`common ${uuid}`));
  registerFeature(Type.EBattleTypeArena);
  registerFeature(Type.EBattleTypeChampion);
  // Neither feature passes `openResultView`. This setting alone makes the result of `b` arrive as
  // `CustomResultView` instead of `OneBattleOver`.
  BattleModule.Ins.setDefaultResultView(Type.EBattleTypeChampion, true);
  addBattle('a', Type.EBattleTypeArena);
  stepUntil(() => events.length === 1);
  addBattle('b', Type.EBattleTypeChampion);
  stepUntil(() => events.length === 2);
  // `closed a` is logged only now, because the common view kept the result of `a` open. The fight
  // `b` could end in the meantime, as it has another type.
  UIMgr.Ins.close('BattleResultView');
  expect(events).toEqual(['common a', 'custom b', 'closed a']);
});

test('a fight that the player leaves early is still decided, and its feature gets the result', () => {
  registerFeature(Type.EBattleTypeFriend, (uuid) => {
    events.push(`over ${uuid} ${BattleModule.Ins.getBattleByUUID(uuid)?.result}`);
    return false;
  });
  addBattle('a', Type.EBattleTypeFriend);
  // Leaves in the middle of the fight, after more than one round has been recorded, so the result
  // can't have been there from the start.
  stepUntil(() => BattleModule.Ins.getBattleByUUID('a')!.rounds.length > 1);
  BattleMgr.Ins.sceneOf(Type.EBattleTypeFriend).leaveFight();
  harness.step();
  expect(events).toEqual(['over a 2', 'closed a']);
});

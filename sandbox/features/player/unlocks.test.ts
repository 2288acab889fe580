/*
 * Checks that the client's `UnlockMgr` and the sandbox's `isModuleOpen` give the same, expected
 * answer for a table of unlock conditions. Each case becomes a temporary row in the unlock table,
 * which both sides then evaluate for the same player.
 */
import { afterEach, expect, test } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { List } from '#extension/collection/List';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { heroesOf } from '../heroes/rosterOf';
import { taskRowsOf } from '../tasks/taskLists';
import { raiseToLevel } from './toPlayerInfo';
import { isModuleOpen } from './unlocks';

let harness: FeatureHarness;
afterEach(() => harness.end());

test('client and server agree on whether each type of condition is met', () => {
  // The cases need a player at exactly level 10. `raiseToLevel` never lowers a level, so the
  // harness has to start at 10 or below.
  harness = createFeatureHarness((player) => raiseToLevel(player, 10));
  const { player } = harness;
  // Provides the opening time of the server, which the client needs. In the game, the login screen provides this time.
  TimerManager.Ins.readOpenServerTime = () => player.world.accounts.openDt;
  const findTaskCode = (isMatchingType: (taskType: TaskSubType) => boolean) =>
    taskRowsOf(Type.Daily).find(({ subType }) => isMatchingType(subType))!.code;
  // Login days are counted by the `dayStart` event, so that task can be complete without any play,
  // while the other one must still be open.
  const [completedTask, openTask] = [
    findTaskCode((taskType) => taskType === TaskSubType.LoginDay),
    findTaskCode((taskType) => taskType !== TaskSubType.LoginDay),
  ];
  const maxHeroLevel = Math.max(...heroesOf(player).map(({ level }) => level));
  // Many cases come in pairs around a limit, such as level 10 and 11. The VIP level has to be 0:
  // `LevelOrVipLevel` with 99 and 0 passes through it alone, and with 99 and 5 it fails.
  const conditionCases: readonly (readonly [isOpen: boolean, kind: Unlock, ...values: number[]])[] = [
    [true, Unlock.Level, 10],
    [false, Unlock.Level, 11],
    [true, Unlock.LevelOrVipLevel, 10, 5],
    [true, Unlock.LevelOrVipLevel, 99, 0],
    [false, Unlock.LevelOrVipLevel, 99, 5],
    [false, Unlock.LevelAndVipLevel, 10, 5],
    [true, Unlock.Task, completedTask],
    [false, Unlock.Task, openTask],
    [true, Unlock.VipLevelTask, 0, completedTask],
    [false, Unlock.VipLevelTask, 1, completedTask],
    [true, Unlock.HeroLevel, maxHeroLevel],
    [false, Unlock.HeroLevel, maxHeroLevel + 1],
    [true, Unlock.ServerOpenDay, 0],
    [false, Unlock.LevelAndServerOpenDay, 1, 1],
    [true, Unlock.ServerOpenDayAndRoleSectionLevel, 0, 0],
    [false, Unlock.RoleSectionLevel, 1],
    [false, Unlock.Enable, 0],
  ];
  // Case 0 gets module -1, case 1 gets -2, and so on. The expected result is dropped, so the
  // condition keeps only the type and its values.
  const restoreRows = stubRows(
    UnlockLO.store,
    conditionCases.map(([, ...condition], i) => [
      -1 - i,
      { moduleId: -1 - i, condition: new List(...condition), rewards: undefined },
    ]),
  );
  const checkOnBothSides = () =>
    conditionCases.map((_, i) => [UnlockMgr.Ins.checkPass(-1 - i).allow, isModuleOpen(player, -1 - i)]);
  expect(checkOnBothSides()).toEqual(conditionCases.map(([isOpen]) => [isOpen, isOpen]));
  restoreRows();
});

/*
 * Tests how unlock conditions are evaluated, explained, cached and reported. The registered checks
 * read the shared `progress` object whenever they are called, so a test changes the player's state
 * by writing to it. `UnlockMgr` doesn't notice such a write until its cache is cleared, and
 * several tests rely on that. The clock is moved by hand, starting at the moment the server opens.
 * Singletons are cleared after each test, so listeners and cached results don't carry over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { ManualClock, useClock } from '#engine/frame/Clock';
import { clearSingletons } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { stubRows } from '#test/harness/stubRows';
import { GameMgr } from '../game/GameMgr';
import { TimerManager } from '../time/TimerManager';
import { PopMgr } from '../tip/PopMgr';
import { createUnlockInfo } from './UnlockInfo';
import { UnlockMgr, UnlockMgrEventType } from './UnlockMgr';

const DAY = 86400;
/** 20:00 in Shanghai on the server's first day. */
const SERVER_OPEN_TIME = Date.UTC(2026, 0, 1, 12) / 1000;

const progress: Partial<Record<Unlock, number>> = {};
let unlockMgr: UnlockMgr;
let clock: ManualClock;

beforeEach(() => {
  clock = new ManualClock(SERVER_OPEN_TIME * 1000);
  useClock(clock);
  TimerManager.Ins.readOpenServerTime = () => SERVER_OPEN_TIME;
  // Restores the values that an earlier test may have changed, because `progress` itself outlives
  // the tests.
  Object.assign(progress, {
    [Unlock.Level]: 30,
    [Unlock.VipLevel]: 2,
    [Unlock.GuildLevel]: 3,
    [Unlock.HangUpSection]: 10,
    [Unlock.RoleSectionLevel]: 4,
  });
  unlockMgr = UnlockMgr.Ins;
  // `Object.keys` returns strings, but the manager looks up its checks by number. Without the
  // conversion no check would be found and these conditions would count as not met.
  for (const kind of Object.keys(progress).map(Number) as Unlock[])
    unlockMgr.setCheck(kind, (value) => (progress[kind] ?? 0) >= value);
  unlockMgr.setCheck(Unlock.Task, (code) => code === 77);
});

afterEach(() => {
  clearSingletons();
  useClock(null);
});

// An empty tip also stands for "unlocked". With level 30 and VIP level 2, `LevelOrVipLevel` 99, 2
// misses one of two demands and passes, while 99, 3 misses both and names both. The "and" kinds
// name only what is missing. `HeroLevel` has no registered check, so it isn't met. Kinds without a
// text, such as 12345, fall back to the general tip.
test.each([
  { condition: undefined, tips: '' },
  { condition: [], tips: '' },
  { condition: [Unlock.Level, 30], tips: '' },
  { condition: [Unlock.Level, 31], tips: '人物等级达到31级后开启' },
  { condition: [Unlock.LevelOrVipLevel, 99, 2], tips: '' },
  { condition: [Unlock.LevelOrVipLevel, 99, 3], tips: '人物等级达到99级或VIP等级达到3级后开启' },
  { condition: [Unlock.LevelAndVipLevel, 99, 2], tips: '人物等级达到99级后开启' },
  { condition: [Unlock.VipLevelTask, 2, 77], tips: '' },
  { condition: [Unlock.VipLevelTask, 2, 78], tips: '完成任务“78”后开启' },
  { condition: [Unlock.LevelAndGuildLevelAndServerOpenDay, 30, 3, 0], tips: '' },
  { condition: [Unlock.LevelAndGuildLevelAndServerOpenDay, 30, 4, 2], tips: '联盟等级达到4级且开服满2天后开启' },
  { condition: [Unlock.ServerOpenDayAndRoleSectionLevel, 0, 5], tips: '主人阶级达到5阶后开启' },
  { condition: [Unlock.HangUpSection, 11], tips: '通关第11关后开启' },
  { condition: [Unlock.HeroLevel, 1], tips: '英雄等级达到1级后开启' },
  { condition: [Unlock.Enable, 1], tips: '' },
  { condition: [Unlock.Enable, 0], tips: '敬请期待' },
  { condition: [12345, 1], tips: '敬请期待' },
])('condition $condition is explained as "$tips"', ({ condition, tips }) => {
  const info = createUnlockInfo();
  unlockMgr.checkPassForInfo(condition, info);
  expect([info.allow, info.ext.tips]).toEqual([tips === '', tips]);
});

test('the info contains the required levels and whether the current level unlocked it', () => {
  const info = createUnlockInfo(7);
  // Level 30 is met and 31 isn't, so the current level is the one that unlocked it. For the
  // required level 29 below, 30 is met as well, so the flag must return to false in the reused
  // `info`.
  unlockMgr.checkPassForInfo([Unlock.LevelAndVipLevel, 30, 1], info);
  expect(info).toMatchObject({ id: 7, isCurLevelUnlock: true, ext: { requestLevel: 30, viplevel: 1 } });
  unlockMgr.checkPassForInfo([Unlock.Level, 29], info);
  expect(info.isCurLevelUnlock).toBe(false);
});

const createCondition = (...values: number[]) => new List(...values);
const unlockRow = (id: number, values: List<number>) =>
  [id, { moduleId: id, condition: values, rewards: undefined }] as const;

test('results are cached until a value that they depend on is reported as changed, which dispatches an event', () => {
  const [byStage, byLevel, byBoth] = [-1, -2, -3];
  const restoreRows = stubRows(UnlockLO.store, [
    unlockRow(byStage, createCondition(Unlock.HangUpSection, 11)),
    unlockRow(byLevel, createCondition(Unlock.Level, 31)),
    unlockRow(byBoth, createCondition(Unlock.LevelAndGuildLevel, 31, 1)),
  ]);
  const getUnlockStates = () => [byStage, byLevel, byBoth].map((id) => unlockMgr.checkPass(id).allow);
  const onUpdate = vi.fn();
  unlockMgr.addListener(UnlockMgrEventType.UnlockTypeUpdate, onUpdate);
  expect(getUnlockStates()).toEqual([false, false, false]);
  progress[Unlock.HangUpSection] = 11;
  progress[Unlock.Level] = 31;
  // The new values are already in `progress`, but nobody has reported them, so the cached results
  // still apply.
  expect(getUnlockStates()).toEqual([false, false, false]);
  unlockMgr.clearCacheByType([Unlock.HangUpSection]);
  expect(getUnlockStates()).toEqual([true, false, false]);
  // `byBoth` is cached under its compound kind. It is cleared as well, because `Level` is one of
  // the simple kinds that it consists of.
  unlockMgr.clearCacheByType([Unlock.Level]);
  expect(getUnlockStates()).toEqual([true, true, true]);
  expect(onUpdate).toHaveBeenCalledTimes(2);

  progress[Unlock.Level] = 1;
  // A restart empties the cache without a report for any kind, so the lower level takes effect in
  // both conditions that need it.
  unlockMgr._beforeRestart();
  expect(getUnlockStates()).toEqual([true, false, false]);
  restoreRows();
});

test("the server's days begin at midnight, which dispatches an event once", () => {
  const restoreRows = stubRows(UnlockLO.store, [unlockRow(-1, createCondition(Unlock.ServerOpenDay, 2))]);
  const onUpdate = vi.fn();
  unlockMgr.addListener(UnlockMgrEventType.UnlockTypeUpdate, onUpdate);
  // This first call also registers the module as closed. Without it, the regular check would have
  // no earlier state to compare with and wouldn't dispatch an event.
  expect(unlockMgr.checkPass(-1)).toMatchObject({
    allow: false,
    ext: { openDt: SERVER_OPEN_TIME - 20 * 3600 + 2 * DAY },
  });
  // The server opens at 20:00, so the midnight that begins day 2 is 4 + 24 = 28 hours later. The
  // clock stops one second before it.
  clock.step((DAY + 4 * 3600) * 1000 - 1000);
  GameMgr.Ins.pingTimeoutFunc();
  expect([unlockMgr.checkPass(-1).allow, onUpdate.mock.calls.length]).toEqual([false, 0]);
  clock.step(1000);
  // Asking for the result doesn't change the remembered state, so the first ping after this still
  // sees the module go from closed to open. The second ping finds no change.
  expect(unlockMgr.checkPass(-1).allow).toBe(true);
  for (let i = 0; i < 2; i++) GameMgr.Ins.pingTimeoutFunc();
  expect(onUpdate).toHaveBeenCalledOnce();
  restoreRows();
});

test('shows why a module is locked only if tips are requested', () => {
  const restoreRows = stubRows(UnlockLO.store, [
    unlockRow(-1, createCondition(Unlock.Level, 31)),
    unlockRow(-2, createCondition(Unlock.Level, 1)),
  ]);
  const show = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  unlockMgr.checkPass(-1, false);
  unlockMgr.checkPass(-2, true);
  // A missing id becomes module 0, and -3 has no row. Neither has a condition, so both are
  // unlocked and have no tip to show.
  expect([unlockMgr.checkPass(undefined, true).allow, unlockMgr.checkPass(-3, true).allow]).toEqual([true, true]);
  expect(show).not.toHaveBeenCalled();
  // The info was cached by the first call without tips. The tip must appear anyway, because it is
  // shown after the cache lookup.
  unlockMgr.checkPass(-1, true);
  expect(show).toHaveBeenCalledExactlyOnceWith('人物等级达到31级后开启');
  restoreRows();
});

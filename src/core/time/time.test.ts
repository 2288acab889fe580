import { afterEach, beforeEach, expect, test } from 'vitest';
import { EntranceTimeLO } from '#config/tables/activity';
import { ManualClock, useClock } from '#engine/frame/Clock';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { stubRows } from '#test/harness/stubRows';
import { DateUtils } from './DateUtils';
import { TimerManager, TimerManagerEventType } from './TimerManager';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** Tuesday, 5 March 2024, 8:09:07 in Shanghai. */
const START_TIME = Date.UTC(2024, 2, 5, 0, 9, 7) / 1000;

let timerManager: TimerManager;
let clock: ManualClock;

beforeEach(() => {
  clock = new ManualClock(START_TIME * 1000);
  useClock(clock);
  timerManager = new TimerManager();
});

afterEach(() => useClock(null));

test.each([
  [0, ':', '00:00:00'],
  [undefined, undefined, '00:00:00'],
  [-1, ':', '00:00:00'],
  [59.9, ':', '00:00:59'],
  [3661, '-', '01-01-01'],
  [90000, ':', '25:00:00'],
  [360000, ':', '100:00:00'],
])('%s seconds as a clock: %s', (seconds, separator, text) => {
  expect(timerManager.getFormatBySecond1(seconds, separator)).toBe(text);
});

test.each([
  [0, '1分钟', '0秒'],
  [-5, '1分钟', '0秒'],
  [90, '1分钟', '1分钟30秒'],
  [HOUR, '1小时', '1小时'],
  [8 * HOUR + 125, '8小时2分钟', '8小时2分钟'],
  [DAY, '1天', '1天'],
  [DAY + 12 * HOUR + 59, '1天12小时', '1天12小时'],
  [31 * DAY + 5 * HOUR, '31天', '31天5小时'],
])('%i seconds as a duration: %s, as a countdown: %s', (seconds, duration, countdown) => {
  expect(timerManager.getFormatBySecond2(seconds)).toBe(duration);
  expect(timerManager.getFormatBySecond3(seconds)).toBe(countdown);
});

test.each([
  [0, '在线'],
  [1, '刚刚'],
  [5 * 60, '5分钟前'],
  [23 * HOUR, '23小时前'],
  [4 * DAY, '4天前'],
  [65 * DAY, '2个月前'],
])('absence of %i seconds: %s', (seconds, text) => {
  expect(timerManager.getTimeLeftDescBySecond(seconds)).toBe(text);
});

test('formats dates in the local time zone', () => {
  expect(timerManager.getFormatBySecond4(START_TIME)).toBe('2024年03月05日');
  expect([
    timerManager.getFormatBySecond4(),
    timerManager.getFormatBySecond4(-5),
    timerManager.getFormatBySecond5(0),
  ]).toEqual(['', '', '']);
  expect(timerManager.getFormatBySecond5(START_TIME)).toBe('2024-03-05 08:09');
  expect(DateUtils.getNowDateString()).toBe('2024-03-05 08:09:07');
});

test("the server's time is the device's clock plus the offset", () => {
  clock.step(500);
  timerManager.serverOffset = 100;
  expect(timerManager.getServerTime()).toBe(START_TIME + 100);
  const calls: string[] = [];
  TimeMgr.Ins.callAt(START_TIME + 100, () => calls.push('come'));
  const next = TimeMgr.Ins.callAt(START_TIME + 101, () => calls.push('too soon'));
  UpdateMgr.Ins.onUpdate(0);
  expect(calls).toEqual(['come']);
  TimeMgr.Ins.remove(next);
  expect(timerManager.getLeftTime([24, 0, 0])).toBe(DAY - (8 * HOUR + 9 * 60 + 7) - 100.5);
});

test('seconds until a clock time are negative after that time', () => {
  expect(timerManager.getLeftTime2(START_TIME, [8, 10, 0])).toBe(53);
  expect(timerManager.getLeftTime2(START_TIME, [8, 0, 0])).toBe(-547);
  const midnight = START_TIME + timerManager.getLeftTime2(START_TIME, [24, 0, 0]);
  expect(timerManager.getFormatBySecond5(midnight)).toBe('2024-03-06 00:00');
  expect(timerManager.getLeftTime2(midnight, [24, 0, 0])).toBe(DAY);
});

test('asks for the opening time of the server until the login answer contains it, and then keeps it', () => {
  let answer: number | undefined;
  timerManager.readOpenServerTime = () => answer;
  expect([timerManager.getOpenServerTime(), timerManager.getTimeInDaysAfterServerOpen(2)]).toEqual([
    undefined,
    undefined,
  ]);
  answer = START_TIME;
  expect([timerManager.getOpenServerTime(), timerManager.getTimeInDaysAfterServerOpen(0)]).toEqual([
    START_TIME,
    START_TIME,
  ]);
  answer = 0;
  expect(timerManager.getTimeInDaysAfterServerOpen(2)).toBe(START_TIME + 2 * DAY);
});

test('a check reports the modules that entered or left their opening hours since the last check', () => {
  const [canyon, arena] = [-1, -2];
  const entrance = (timeConfig: unknown) => ({ timeConfig: JSON.stringify(timeConfig) });
  const emptyRow = { moduleId: 0, imgBg: '', rewards: '', timeGaoLiang: '', desc: '' };
  const restoreRows = stubRows(EntranceTimeLO.store, [
    [
      canyon,
      {
        ...emptyRow,
        id: canyon,
        ...entrance([
          [
            [8, 0, 0],
            [9, 0, 0],
            [1, 5],
          ],
        ]),
      },
    ],
    [
      arena,
      {
        ...emptyRow,
        id: arena,
        ...entrance([
          [
            [0, 0, 0],
            [23, 59, 59],
            [7, 6],
          ],
        ]),
      },
    ],
  ]);
  const changes: number[][] = [];
  timerManager.addListener(TimerManagerEventType.EntranceTimeUpdate, (_type, [ids]) =>
    changes.push(ids.filter((id: number) => id < 0)),
  );
  const isOpen = () => [canyon, arena, -3].map((id) => timerManager.isEntranceOpen(id));
  expect(isOpen()).toEqual([true, false, true]);
  timerManager.checkEntranceTime();
  timerManager.checkEntranceTime();
  expect(changes).toEqual([]);

  clock.step(HOUR * 1000);
  timerManager.checkEntranceTime();
  expect(isOpen()).toEqual([false, false, true]);
  clock.step(5 * DAY * 1000);
  timerManager.checkEntranceTime();
  expect(isOpen()).toEqual([false, true, true]);
  expect(changes).toEqual([[canyon], [arena]]);
  restoreRows();
});

test('timers repeat as often as asked, at the scaled speed', () => {
  const calls: string[] = [];
  const owner = { name: 'owner' };
  timerManager.setTimeScale(4);
  timerManager.setTimeScaleExtra(0.5);
  const recordName = function (this: typeof owner) {
    calls.push(this.name);
  };
  timerManager.doTimer(1, 2, recordName, owner, () => calls.push('done'));
  const stop = timerManager.doFrame(3, 0, () => calls.push('frame'));
  for (let i = 0; i < 10; i++) UpdateMgr.Ins.onUpdate(0.1);
  expect(calls).toEqual(['frame', 'owner', 'frame', 'frame', 'owner', 'done']);
  expect(timerManager.count).toBe(1);
  stop();
  UpdateMgr.Ins.onUpdate(9);
  expect([timerManager.count, calls.length]).toEqual([0, 6]);
});

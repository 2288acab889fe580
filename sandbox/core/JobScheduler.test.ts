import { beforeEach, expect, test, vi } from 'vitest';
import { nextDay } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import {
  GetMailList_Mail_C2S,
  type GetMailListR_Mail_S2C,
  EMailType_Mail_Enum as MailType,
  NewMailP_Mail_S2C,
} from '#proxy/MailProto';
import { openAccount } from '#sandbox/features/login/login';
import { sendMail } from '#sandbox/features/mail';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { delayedJob, eachSecond, recurringJob } from './JobScheduler';
import { playerState } from './State';
import { MemoryStore } from './Store';
import type { World } from './World';

const MIDNIGHT = Date.UTC(2026, 0, 5, 16) / 1000;

/** Names of the jobs and requests that have run, and the time of each one in epoch seconds. */
let events: [what: string, time: number][];
let nextArenaTime: (after: number) => number | undefined;
let arenaJob: ((world: World) => void) | undefined;
let now: number;
let store: MemoryStore;
let log: string[];

beforeEach(() => {
  [events, log, now, store] = [[], [], MIDNIGHT - 15 * HOUR, new MemoryStore()];
  [nextArenaTime, arenaJob] = [() => undefined, undefined];
});

const startServer = () => new GameServer({ store, clock: () => now * 1000, log: (line) => log.push(line) });
const runRequest = (world: World) => world.transact(() => events.push(['request', world.now]));

const ringNames = playerState('testRung', () => [] as string[]);
const ringJob = delayedJob('testRing', (world, name: string) => {
  ringNames(world.findPlayer(1001)).push(name);
  if (name === 'broken') throw new Error('as planned');
  events.push([name, world.now]);
});
recurringJob(
  'testArena',
  (after) => nextArenaTime(after),
  (world) => {
    events.push(['arena', world.now]);
    arenaJob?.(world);
  },
);

test('runs each scheduled job once and at its time, even if the server was off or another job fails', () => {
  const { world } = startServer();
  const start = now;
  world.transact(() => {
    for (const [name, hours] of Object.entries({ late: 3, broken: 2, early: 1, moved: 1, dropped: 1 }))
      ringJob.schedule(world, name, start + hours * HOUR);
    ringJob.schedule(world, 'moved', start + 5 * HOUR);
    ringJob.cancel(world, 'dropped');
  });
  for (const [hours, expected] of [
    [0.5, []],
    [
      4,
      [
        ['early', start + HOUR],
        ['late', start + 3 * HOUR],
      ],
    ],
    [4, []],
    [9, [['moved', start + 5 * HOUR]]],
    [99, []],
  ] as const) {
    now = start + hours * HOUR;
    events = [];
    const server = startServer();
    server.tick();
    runRequest(server.world);
    expect(events, `after ${hours} hours`).toEqual([...expected, ['request', now]]);
  }
  expect(ringNames(startServer().world.findPlayer(1001))).toEqual(['early', 'late', 'moved']);
  expect(log).toEqual([expect.stringContaining('testRing failed: Error: as planned')]);
});

test('runs the midnight job before the first request of the day, and once for each midnight that was missed while the server was off', () => {
  nextArenaTime = nextDay;
  const { world } = startServer();
  now = MIDNIGHT - 1;
  runRequest(world);
  now = MIDNIGHT + 5;
  runRequest(world);
  now += 3 * DAY;
  runRequest(startServer().world);
  expect(events.map(([what, time]) => [what, time - MIDNIGHT])).toEqual([
    ['request', -1],
    ['arena', 0],
    ['request', 5],
    ['arena', DAY],
    ['arena', 2 * DAY],
    ['arena', 3 * DAY],
    ['request', 3 * DAY + 5],
  ]);

  events = [];
  nextArenaTime = (after) => after - (after % HOUR) + HOUR;
  const restartedServer = startServer();
  now += HOUR;
  restartedServer.tick();
  expect(events, 'after a restart, the job follows its new schedule').toEqual([['arena', MIDNIGHT + 3 * DAY + HOUR]]);
});

test('runs the midnight job once, as soon as saving works again', () => {
  nextArenaTime = nextDay;
  arenaJob = (world) => ringNames(world.findPlayer(1001)).push('paid');
  const server = startServer();
  const save = vi.spyOn(store, 'save').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  now = MIDNIGHT;
  for (let second = 0; second < 3; second++) server.tick();
  save.mockRestore();
  for (let second = 0; second < 3; second++) server.tick();
  expect(ringNames(startServer().world.findPlayer(1001))).toEqual(['paid']);
});

test('runs all jobs of a skipped month; online players get each push, the others find their rewards later', () => {
  nextArenaTime = nextDay;
  const elapsedSeconds: number[] = [];
  eachSecond((_world, seconds) => elapsedSeconds.push(seconds));
  const server = startServer();
  const [ann, bob] = ['ann', 'bob'].map((name) => openAccount(server.world, 1, name));
  const annClient = new ProtocolClient(server, ann);
  arenaJob = () => {
    for (const player of [ann, bob, server.world.findPlayer(1001)])
      sendMail(player, { key: MailType.EMailTypeArena, attachs: [[3, 30000110, 1]], days: 7 });
  };
  now += 30 * DAY;
  server.tick();
  const midnights = Array.from({ length: 30 }, (_, day) => MIDNIGHT + day * DAY);
  const mailTimes = annClient.receivedPushes(NewMailP_Mail_S2C).map(({ mail }) => mail?.sendTime);
  expect([events.map(([, time]) => time), mailTimes, elapsedSeconds]).toEqual([midnights, midnights, [30 * DAY]]);
  const { mails = [] } = new ProtocolClient(server, bob).ask(GetMailList_Mail_C2S, {}) as GetMailListR_Mail_S2C;
  const arenaMails = Array.from(mails).filter(({ key }) => key === MailType.EMailTypeArena);
  expect(arenaMails.map(({ sendTime }) => sendTime)).toEqual(midnights.slice(-8));
});

test('runs the jobs of the skipped time when the clock is moved forward, and keeps the new time after a restart', () => {
  nextArenaTime = nextDay;
  const { world } = startServer();
  world.transact(() => world.skipTime(2 * DAY));
  world.jobs.tick();
  expect(events.map(([what]) => what)).toEqual(['arena', 'arena']);
  now += HOUR;
  expect(startServer().world.now).toBe(now + 2 * DAY);
});

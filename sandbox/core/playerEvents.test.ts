import { expect, test } from 'vitest';
import { DAY, HOUR } from '#define/Time';
import { LoginGame_LoginGame_C2S as LoginGame, Ping_LoginGame_C2S as Ping } from '#proxy/LoginGameProto';
import { OnNewDayP_PlayerInfo_S2C as NewDay } from '#proxy/PlayerInfoProto';
import { openAccount } from '#sandbox/features/login/login';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import type { Player } from './Player';
import { onPlayerEvent } from './playerEvents';
import { findRequest } from './requestHandlers';
import { MemoryStore } from './Store';

let calledHooks: string[] = [];
let failingPlayer: Player | undefined;
for (const hookName of ['signOut', 'signIn', 'dayStart', 'dayReset'] as const)
  onPlayerEvent(hookName, (player) => {
    if (player === failingPlayer) throw new Error('as planned');
    calledHooks.push(hookName);
  });

test('calls the sign-in and sign-out hooks each time, and the hooks for a new day once a day, before the sign-in hooks', () => {
  let now = Date.UTC(2026, 0, 5, 1) / 1000;
  const server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
  const { world } = server;
  const otherClient = new ProtocolClient(server, openAccount(world, 1, 'bob'));
  const { id: playerId } = openAccount(world, 1, 'ann');
  const connect = () => server.connect({ send() {}, close: () => calledHooks.push('closed') });
  const signIn = (session = connect()) => {
    const sessionkey = world.accounts.createSessionKey(playerId);
    world.transact(() =>
      findRequest(LoginGame.module.id, LoginGame.command).handle!(session, { playerId, sessionkey }),
    );
    return session;
  };
  let session = signIn();
  const skipTime = (seconds: number) => {
    now += seconds;
    server.tick();
  };
  const signInElsewhere = () => {
    const old = session;
    session = signIn();
    old.onClosed();
  };
  expect(calledHooks).toEqual(['dayReset', 'dayStart', 'signIn']);
  failingPlayer = otherClient.player;
  for (const [what, action, expected] of [
    ['a repeated sign-in request', () => signIn(session), ['signIn']],
    ['another device', signInElsewhere, ['closed', 'signIn']],
    ['noon', () => skipTime(4 * HOUR), []],
    ['midnight, while the hook fails for another player', () => skipTime(12 * HOUR), ['dayReset', 'dayStart']],
    ['a lost connection', () => session.onClosed(), ['signOut']],
    ['the same day', () => (session = signIn()), ['signIn']],
    ['another account on the same connection', () => session.signIn(otherClient.player), ['signOut']],
    ['two days of absence', () => skipTime(2 * DAY), []],
    ['another day', () => signIn(), ['dayReset', 'dayStart', 'signIn']],
  ] as const) {
    calledHooks = [];
    action();
    expect(calledHooks, what).toEqual(expected);
  }
  failingPlayer = undefined;
});

test('starts the new day for one player after another, and at once for a player who sends a request', () => {
  let time = Date.UTC(2026, 0, 5, 15, 59);
  // Each look at the clock moves it forward by 40 ms, which is longer than a time slice.
  const server = new GameServer({ store: new MemoryStore(), clock: () => (time += 40), log: () => {} });
  const names = ['ann', 'bob', 'cat', 'dan'];
  const players = names.map((name) => new ProtocolClient(server, openAccount(server.world, 1, name)));
  const newDayCounts = () => players.map((player) => player.receivedPushes(NewDay).length);
  time += 60_000;
  server.tick();
  expect(newDayCounts()).toEqual([1, 0, 0, 0]);
  players[3].ask(Ping, {});
  expect(newDayCounts()).toEqual([1, 0, 0, 1]);
  players[1].disconnect();
  for (let slice = 0; slice < 5; slice++) server.continueWork();
  expect(newDayCounts()).toEqual([1, 0, 1, 1]);
});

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

let heard: string[] = [];
let troubled: Player | undefined;
for (const step of ['signOut', 'signIn', 'dayStart', 'dayReset'] as const)
  onPlayerEvent(step, (player) => {
    if (player === troubled) throw new Error('as planned');
    heard.push(step);
  });

test('calls the hooks for sign-in, sign-out and once a day for the new day, which comes before the absence is handled', () => {
  let now = Date.UTC(2026, 0, 5, 1) / 1000;
  const server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
  const { world } = server;
  const neighbour = new ProtocolClient(server, openAccount(world, 1, 'bob'));
  const { id: playerId } = openAccount(world, 1, 'ann');
  const connect = () => server.connect({ send() {}, close: () => heard.push('closed') });
  const signIn = (session = connect()) => {
    const sessionkey = world.accounts.giveSessionKey(playerId);
    world.transact(() =>
      findRequest(LoginGame.module.id, LoginGame.command).handle!(session, { playerId, sessionkey }),
    );
    return session;
  };
  let session = signIn();
  const pass = (seconds: number) => {
    now += seconds;
    server.tick();
  };
  const comeElsewhere = () => {
    const old = session;
    session = signIn();
    old.end();
  };
  expect(heard).toEqual(['dayReset', 'dayStart', 'signIn']);
  troubled = neighbour.player;
  for (const [what, happen, expected] of [
    ['a repeated sign-in request', () => signIn(session), ['signIn']],
    ['another device', comeElsewhere, ['closed', 'signIn']],
    ['noon', () => pass(4 * HOUR), []],
    ['midnight, while the hook fails for another player', () => pass(12 * HOUR), ['dayReset', 'dayStart']],
    ['a lost connection', () => session.end(), ['signOut']],
    ['the same day', () => (session = signIn()), ['signIn']],
    ['another account on the same connection', () => session.signIn(neighbour.player), ['signOut']],
    ['two days of absence', () => pass(2 * DAY), []],
    ['another day', () => signIn(), ['dayReset', 'dayStart', 'signIn']],
  ] as const) {
    heard = [];
    happen();
    expect(heard, what).toEqual(expected);
  }
  troubled = undefined;
});

test('starts the new day for one player after another, and at once for a player who sends a request', () => {
  let time = Date.UTC(2026, 0, 5, 15, 59);
  // Each look at the clock takes 40 ms, more than a time slice.
  const server = new GameServer({ store: new MemoryStore(), clock: () => (time += 40), log: () => {} });
  const names = ['ann', 'bob', 'cat', 'dan'];
  const players = names.map((name) => new ProtocolClient(server, openAccount(server.world, 1, name)));
  const told = () => players.map((player) => player.heard(NewDay).length);
  time += 60_000;
  server.tick();
  expect(told()).toEqual([1, 0, 0, 0]);
  players[3].ask(Ping, {});
  expect(told()).toEqual([1, 0, 0, 1]);
  players[1].leave();
  for (let slice = 0; slice < 5; slice++) server.continueWork();
  expect(told()).toEqual([1, 0, 1, 1]);
});

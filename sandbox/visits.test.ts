import { expect, test } from 'vitest';
import { DAY, HOUR } from '#define/Time';
import { LoginGame_LoginGame_C2S as LoginGame } from '#proxy/LoginGameProto';
import { findRequest } from './Feature';
import { openAccount } from './features/login/login';
import { GameServer } from './GameServer';
import { MemoryStore } from './Store';
import { onVisit } from './visits';

let heard: string[] = [];
for (const step of ['leaving', 'coming', 'newDay'] as const) onVisit(step, () => heard.push(step));

test('features hear who comes, who goes, and once a day that it begins, before the absence is worked out', () => {
  let now = Date.UTC(2026, 0, 5, 1) / 1000;
  const server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
  const { world } = server;
  const { id: playerId } = openAccount(world, 1, 'ann');
  const signIn = () => {
    const session = server.connect({ send() {}, close() {} });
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
  expect(heard).toEqual(['newDay', 'coming']);
  for (const [what, happen, expected] of [
    ['another device', comeElsewhere, ['coming']],
    ['noon', () => pass(4 * HOUR), []],
    ['midnight', () => pass(12 * HOUR), ['newDay']],
    ['a lost line', () => session.end(), ['leaving']],
    ['the same day', () => (session = signIn()), ['coming']],
    ['the end', () => session.end(), ['leaving']],
    ['days without him', () => pass(2 * DAY), []],
    ['another day', signIn, ['newDay', 'coming']],
  ] as const) {
    heard = [];
    happen();
    expect(heard, what).toEqual(expected);
  }
});

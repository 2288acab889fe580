/*
 * Checks what a world keeps, takes back and works out anew. Each test begins with an empty store,
 * and changes go through `transact`, which saves or restores everything touched. A second world on
 * the same store plays the part of a restarted server: it shares no objects with the first, so it
 * knows only what was saved.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { OnNewDayP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { Refusal } from './ErrorCode';
import { cardOf } from './features/player/card';
import { profile } from './features/player/playerInfo';
import { GameServer } from './GameServer';
import type { Player } from './Player';
import { remembered, statePart, worldPart } from './State';
import { MemoryStore } from './Store';

const friends = statePart('friends', () => [] as number[]);
const guilds = worldPart('guilds', () => [] as string[]);

let store: MemoryStore;
beforeEach(() => {
  store = new MemoryStore();
});

const startWorld = () => new GameServer({ store, log: () => {} }).world;

test('what a request does to players and the world counts as a whole, or not at all', () => {
  const world = startWorld();
  const [ann, bob] = ['ann', 'bob'].map((name) => world.findPlayer(world.accounts.add(1, name)));
  const push = vi.fn();
  // With a client in place, what `tell` announces ends in `push`, so the number of calls shows
  // whether the message really left.
  Object.assign(bob, { client: { push } });
  const meet = () => {
    friends(ann).push(bob.id);
    friends(bob).push(ann.id);
    guilds(world).push('汪汪队');
    bob.tell(OnNewDayP_PlayerInfo_S2C, {});
  };
  const state = () => [friends(ann), friends(bob), guilds(world), push.mock.calls.length];
  // Fails only after all changes are made, so that there is something to undo in both players, the
  // world and the waiting news.
  const fail = () => {
    meet();
    throw new Error('in mid-way');
  };
  expect(() => world.transact(fail)).toThrow('in mid-way');
  expect(state()).toEqual([[], [], [], 0]);
  world.transact(meet);
  expect(state()).toEqual([[bob.id], [ann.id], ['汪汪队'], 1]);

  const later = startWorld();
  expect([friends(later.findPlayer(ann.id)), friends(later.findPlayer(bob.id)), guilds(later)]).toEqual([
    [bob.id],
    [ann.id],
    ['汪汪队'],
  ]);
});

test('what follows from a player’s state is worked out once, and again after each change', () => {
  const world = startWorld();
  const ann = world.findPlayer(1001);
  const count = vi.fn((player: Player) => friends(player).length);
  const popularity = remembered(count);
  const meet = (id: number) => {
    friends(ann).push(id);
    return popularity(ann);
  };
  const counts = [popularity(ann), popularity(ann), world.transact(() => [meet(1), meet(2)]), popularity(ann)];
  const fail = () => {
    meet(3);
    throw new Error('in mid-way');
  };
  expect(() => world.transact(fail)).toThrow();
  expect([...counts, popularity(ann)]).toEqual([0, 0, [1, 2], 2, 2]);
  // Five calls: 0 at first, 1 and 2 inside the transaction, 3 in the one that fails, and 2 again
  // once that is undone. The other two reads use the remembered value.
  expect(count).toHaveBeenCalledTimes(5);
});

test('made players are the same at every start, and only what changes of them is stored', () => {
  const save = vi.spyOn(store, 'save');
  const world = startWorld();
  const infos = (of = startWorld()) => of.transact(() => of.everybody.map((player) => cardOf(player)));
  const known = infos(world);
  // Looking at every card opens the players' state within a transaction, yet only the accounts are
  // written, since nothing of the players has changed.
  expect(save.mock.calls.map(([name]) => name)).toEqual(['accounts']);
  expect(new Set(known.map(({ name }) => name)).size).toBe(known.length);
  const strengths = known.map(({ fightCap = 0 }) => fightCap);
  const beginners = strengths.filter((strength) => strength < 5000);
  expect([beginners.length > 20, Math.max(...strengths) > 50_000]).toEqual([true, true]);

  world.transact(() => {
    profile(world.findPlayer(1001)).name = '改名';
  });
  // A fresh world has to make the same players again, with the stored name laid over the first of
  // them, 1001.
  expect(infos()).toEqual([{ ...known[0], name: '改名' }, ...known.slice(1)]);
  expect(Object.keys(JSON.parse(store.load('player-1001')!))).toEqual(['profile']);
  for (const id of [0, 1000, 99_999, 100_001]) expect(() => world.findPlayer(id)).toThrow(Refusal);
});

test('players from before an update get its new fields, and keep what they have', () => {
  const saved = { tasks: { done: [7], week: { exp: 5, list: {} } }, gone: 1 };
  store.save('player-1001', JSON.stringify(saved));
  const start = { done: [1, 2], week: { exp: 0, boxes: [3], list: {} }, day: 9 };
  const tasks = statePart('tasks', () => structuredClone(start));
  const world = startWorld();
  // Objects are filled up field by field, at any depth shown here: `week` keeps its `exp` of 5 and
  // gains `boxes`. A list counts as one value, so `done` stays [7] and takes nothing from [1, 2].
  const expected = { done: [7], week: { exp: 5, boxes: [3], list: {} }, day: 9 };
  expect(tasks(world.findPlayer(1001))).toEqual(expected);
  // Does nothing itself, but `transact` first saves what was opened before it, here the filled-up
  // tasks. The part `gone`, which no feature asked for, has to survive that.
  world.transact(() => {});
  expect(JSON.parse(store.load('player-1001')!)).toEqual({ tasks: expected, gone: 1 });
});

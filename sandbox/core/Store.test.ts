import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { openAccount } from '#sandbox/features/login/login';
import { profile } from '#sandbox/features/player/playerInfo';
import { GameServer } from '#sandbox/GameServer';
import { FileStore } from './Store';

let folder: string;
let log: string[];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'store-'));
  log = [];
});
afterEach(() => {
  vi.useRealTimers();
  rmSync(folder, { recursive: true });
});

const startWorld = () => {
  const note = (line: string) => void log.push(line);
  return new GameServer({ store: new FileStore(folder, note), log: note }).world;
};

test('a damaged file is set aside and named, what it held begins anew, and everything else goes on', () => {
  const enter = (names: string[]) => {
    const world = startWorld();
    return world.transact(() =>
      names.map((name) => {
        const player = openAccount(world, 1, name);
        profile(player).name ||= name;
        return player;
      }),
    );
  };
  const [ann, bob] = enter(['ann', 'bob']);
  const heroes = heroesOf(ann).length;
  new FileStore(folder);
  // Whoever isn't in the list of accounts any more would not be looked for, so that comes last.
  for (const file of readdirSync(folder).reverse()) {
    const whole = readFileSync(join(folder, file), 'utf8');
    writeFileSync(join(folder, file), whole.slice(0, -5));
    const [again, , cat] = enter(['ann', 'bob', 'cat']);
    new FileStore(folder);
    expect(log.splice(0), file).toEqual([expect.stringMatching(`${file} is damaged.* lies in .*${file}.damaged-`)]);
    expect(heroesOf(again).length).toBe(heroes);
    expect(cat.id).toBeGreaterThan(bob.id);
  }
});

test('what belongs together is saved together, or not at all', () => {
  const store = new FileStore(folder);
  store.save(
    new Map([
      ['ann', '1'],
      ['bob', '1'],
      ['cat', '1'],
    ]),
  );
  const deal = new Map([
    ['ann', '2'],
    ['cat', undefined],
    ['bob', '2'],
  ]);
  const saved = () => ['ann', 'bob', 'cat'].map((name) => new FileStore(folder).load(name));
  store.save(deal);
  const journal = join(folder, 'journal');
  const whole = readFileSync(journal);
  // A server that was killed has written so much of it.
  const savedWith = (bytes: Buffer) => {
    writeFileSync(journal, bytes);
    return saved();
  };
  expect(savedWith(whole.subarray(0, -1))).toEqual(['1', '1', '1']);
  expect(savedWith(whole)).toEqual(['2', '2', undefined]);
  expect(readdirSync(folder)).toEqual(['ann.json', 'bob.json']);
});

test('a file that can not be written says so once, and is tried again a minute later', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const store = new FileStore(folder);
  store.save(new Map([['ann', '1']]));
  const obstacle = join(folder, 'ann.json.new');
  mkdirSync(obstacle);
  expect(() => store.tidy()).toThrow('EISDIR');
  rmSync(obstacle, { recursive: true });
  store.tidy();
  expect(readdirSync(folder)).toEqual(['journal']);
  vi.advanceTimersByTime(60_000);
  store.tidy();
  expect(readdirSync(folder)).toEqual(['ann.json']);
});

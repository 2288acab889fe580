import { expect, test } from 'vitest';
import { BEATS } from '#content/sounds/music';
import {
  droppers,
  placeOf,
  playElimination,
  playFruitGame,
  playRhythm,
  rhythmPlayers,
  tappers,
} from '#test/harness/miniGamePlayers';
import { byLength, Elimination, groupsOf, TAPS } from './elimination';
import { DROP_HEIGHT, FruitGame, LINE, radiusOf, WIDTH } from './FruitGame';
import { deal, FRUITS, maxFruitScore } from './fruits';
import { maxRhythmScore, Rhythm, type Round, type Voice } from './rhythm';

const ROUNDS = BEATS.map((beats): Round => [1.5, beats]);
const SEEDS = Array.from({ length: 1000 }, (_, i) => `game ${i}`);

const middle = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1];

test('toy game: careful play deals more damage, and the server calculates the same damage', () => {
  const damageOf = (name: keyof typeof tappers, count: number) =>
    SEEDS.slice(0, count).map((seed) => {
      const { damage, taps } = playElimination(seed, tappers[name]);
      expect(Elimination.replay(seed, taps)).toBe(damage);
      return damage;
    });
  const careless = middle(damageOf('careless', 100));
  const attentive = middle(damageOf('attentive', 100));
  const skilled = middle(damageOf('skilled', 800));
  expect(careless).toBeGreaterThan(28_000);
  expect(attentive).toBeGreaterThan(careless);
  expect(skilled).toBeGreaterThan(80_000);
});

test('a tap clears a connected group, the rest slides down, and large groups clear by themselves', () => {
  for (const seed of SEEDS.slice(0, 100)) {
    const game = Elimination.begin(seed);
    for (let tap = 0; tap < TAPS; tap++) {
      const [group] = groupsOf(game.board);
      const before = game.board;
      const clearings = game.tap(placeOf(group[0], game));
      const [first, ...supers] = clearings;
      expect([new Set(first.toys), first.damage]).toEqual([new Set(group), 100 * group.length ** 2]);
      first.after.forEach((toys, x) => {
        const rest = before[x].filter((toy) => !group.includes(toy));
        expect(toys.slice(0, rest.length)).toEqual(rest);
        expect(toys).toHaveLength(5);
      });
      clearings.forEach(({ after }, i) => {
        const largest = groupsOf(after)[0].length;
        const next = clearings[i + 1];
        if (next) expect(next.toys.length).toBe(largest);
        else if (supers.length < 3) expect(largest).toBeLessThan(7);
      });
      expect(supers.length).toBeLessThanOrEqual(3);
    }
    expect(game.tap(0)).toEqual([]);
  }
});

test.each([
  ['too many taps', Array(TAPS + 1).fill(0)],
  ['a field outside the board', [25]],
  ['half a field', [0.5]],
  ['no number', ['0x']],
  ['null', [null]],
])('rejects impossible taps: %s', (_, taps) => {
  expect(Elimination.replay('seed', taps)).toBeUndefined();
});

test('longestFirst puts the longest list first', () => {
  expect([byLength([1, 2], [1]), byLength([1], [1, 2]), byLength([1], [2])]).toEqual([-1, 1, 0]);
});

test('fruit game: no score exceeds the maximum, and careful play scores more', () => {
  const play = (dropper: keyof typeof droppers) =>
    SEEDS.slice(0, 8).map((seed) => {
      const { score } = playFruitGame(seed, droppers[dropper]);
      expect(score).toBeLessThanOrEqual(maxFruitScore(seed));
      return score;
    });
  expect(middle(play('attentive'))).toBeGreaterThan(1.3 * middle(play('careless')));
});

/** Advances a basket by some seconds. */
function rest(basket: FruitGame, seconds: number, frame = 1 / 60): void {
  for (let time = 0; time < seconds; time += frame) basket.advance(frame);
}

test('two equal fruits merge halfway between them, a fruit merges with only one other, and two of the largest burst', () => {
  const merges: [kind: number, next: number | undefined][] = [];
  const basket = new FruitGame('seed', { merged: (_x, _y, kind, next) => merges.push([kind, next?.kind]) });
  for (const x of [-2, 0, 2]) basket.createFruit(0.99 * x * radiusOf(0), radiusOf(0), 0);
  rest(basket, 0.1);
  expect([merges.splice(0), basket.score, basket.fruits.length]).toEqual([[[0, 1]], 20, 2]);
  expect(Math.abs(basket.fruits[1].x)).toBeCloseTo(radiusOf(0), 0);

  const largest = FRUITS.length - 1;
  for (const y of [3, 4.99]) basket.createFruit(0, y * radiusOf(largest), largest);
  rest(basket, 0.2);
  expect([merges, basket.score, basket.fruits.length]).toEqual([[[largest, undefined]], 5140, 2]);
});

test('fruits stay between the walls, come to rest, and fall the same way at any frame rate', () => {
  const baskets = [1 / 60, 1 / 30, 1 / 144].map((frame) => {
    const basket = new FruitGame('seed');
    for (const x of [-999, 999, 0]) {
      basket.drop(x);
      rest(basket, 1, frame);
    }
    rest(basket, 3, frame);
    for (const { x, kind, isAsleep } of basket.fruits) {
      expect(Math.abs(x)).toBeLessThanOrEqual(WIDTH / 2 - radiusOf(kind) + 1);
      expect(isAsleep).toBe(true);
    }
    return basket.fruits.map(({ kind, x }) => [kind, Math.round(x / 4)]);
  });
  expect(baskets[1]).toEqual(baskets[0]);
  expect(baskets[2]).toEqual(baskets[0]);
});

test("each resting fruit lies on something, even after merges, and fruits don't overlap", () => {
  for (const seed of SEEDS.slice(0, 10)) {
    const basket = new FruitGame(seed);
    for (let i = 0; i < 25; i++) {
      basket.drop(((i * 137) % 560) - 280);
      rest(basket, 0.7);
    }
    rest(basket, 3);
    for (const { id, x, y, kind } of basket.fruits) {
      const gaps = basket.fruits.flatMap((other) =>
        other.id === id
          ? []
          : [[Math.hypot(other.x - x, other.y - y) - radiusOf(kind) - radiusOf(other.kind), other.y]],
      );
      const floor = y - radiusOf(kind);
      expect(floor < 1 || gaps.some(([gap, height]) => gap < 1 && height < y), `${seed}: one hovers`).toBe(true);
      expect(Math.min(floor, ...gaps.map(([gap]) => gap)), seed).toBeGreaterThan(-4);
    }
  }
});

test.each<[what: string, play: (basket: FruitGame) => void, isOver: boolean]>([
  ['the time is up', (basket) => rest(basket, 120.1), true],
  ['a slow page gets the full time', (basket) => rest(basket, 120, 0.25), false],
  [
    'a fruit rests above the line',
    (basket) => {
      for (let y = 150; y < LINE + 150; y += 300) basket.createFruit(0, y, 8 - (y > 300 ? 1 : 0));
      basket.createFruit(0, LINE, 6);
      rest(basket, 6);
    },
    true,
  ],
  [
    'a fruit falls through the line',
    (basket) => {
      basket.drop(0);
      rest(basket, 3);
    },
    false,
  ],
])('ends the fruit game in the right cases: %s', (_, play, isOver) => {
  const basket = new FruitGame('seed');
  play(basket);
  expect(basket.isOver).toBe(isOver);
});

test('a second drop waits until the next fruit is ready, and drops the announced one', () => {
  const basket = new FruitGame('seed');
  const [first, second] = deal('seed');
  expect(basket.coming).toEqual(deal('seed').slice(0, 3));
  expect([basket.drop(0)?.kind, basket.drop(0), basket.left]).toEqual([first, null, 79]);
  rest(basket, 0.7);
  expect([basket.drop(0)?.kind, basket.fruits[0].y < DROP_HEIGHT]).toEqual([second, true]);
});

test('rhythm game: only perfect play reaches the maximum score, and both voices are equally frequent', () => {
  const gradeOf = (name: keyof typeof rhythmPlayers) =>
    middle(SEEDS.map((seed) => playRhythm(seed, ROUNDS, rhythmPlayers[name]).grade));
  const [careless, attentive, skilled, perfect] = (['careless', 'attentive', 'skilled', 'perfect'] as const).map(
    gradeOf,
  );
  expect([careless < attentive, attentive < skilled, perfect, maxRhythmScore(ROUNDS)]).toEqual([
    true,
    true,
    37_800,
    37_800,
  ]);
  const barks = SEEDS.flatMap((seed) => new Rhythm(seed, ROUNDS).notes.map(({ voice }) => voice - 1));
  expect(barks.reduce((sum, each) => sum + each, 0) / barks.length).toBeCloseTo(0.5, 1);
});

test.each<[what: string, late: number, isRight: boolean, verdict: string | undefined, grade: number]>([
  ['on the beat', 0, true, 'perfect', 300],
  ['just early enough to be perfect', -0.059, true, 'perfect', 300],
  ['a little early', -0.061, true, 'good', 100],
  ['a little late', 0.13, true, 'good', 100],
  ['the wrong voice', 0, false, 'miss', 0],
  ['nobody asked', -0.14, true, undefined, 0],
])('judges a note: %s', (_, late, isRight, verdict, grade) => {
  const game = new Rhythm('seed', [[1, [2, 4]]]);
  const [{ voice }] = game.notes;
  game.sing((isRight ? voice : 3 - voice) as Voice, 2 + late);
  expect([game.notes[0].verdict, game.grade]).toEqual([verdict, grade]);
});

test('a missed note ends the combo, and each note is judged once', () => {
  const game = new Rhythm('seed', [[1, Array.from({ length: 13 }, (_, i) => i)]]);
  for (const { voice, at } of game.notes.slice(0, 11)) game.sing(voice, at);
  expect([game.combo, game.grade]).toEqual([11, 3330]);
  game.sing(game.notes[10].voice, 10.05);
  game.pass(11.2);
  expect([game.combo, game.notes[11].verdict, game.isOver]).toEqual([0, 'miss', false]);
  game.sing(game.notes[12].voice, 12);
  expect([game.grade, game.isOver]).toEqual([3630, true]);
});

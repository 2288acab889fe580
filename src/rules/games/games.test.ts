/*
 * Checks the rules of three mini games: clearing toys, merging fruits and singing on the beat.
 * Simulated players play many seeded games, and the medians of their results are compared, so that
 * a few lucky seeds don't decide. Other tests build exact situations and compare them with numbers
 * worked out by hand. The fruit game moves only as time is fed to it, so its tests advance it
 * frame by frame, while the toy and rhythm games react directly to taps and notes.
 */
import { expect, test } from 'vitest';
import { BEATS } from '#content/sounds/music';
import {
  cellIndexOf,
  eliminationPlayers,
  fruitPlayers,
  playElimination,
  playFruitGame,
  playRhythm,
  rhythmPlayers,
} from '#test/harness/miniGamePlayers';
import { Elimination, groupsOf, longestFirst, MAX_TAPS } from './elimination';
import { BASKET_WIDTH, DROP_HEIGHT, FruitGame, LINE_HEIGHT, radiusOf } from './FruitGame';
import { dealFruits, FRUITS, maxFruitScore } from './fruits';
import { maxRhythmScore, Rhythm, type TunePart, type Voice } from './rhythm';

const TUNE_PARTS = BEATS.map((beats): TunePart => [1.5, beats]);
const SEEDS = Array.from({ length: 1000 }, (_, i) => `game ${i}`);

/**
 * Sorts a copy, so the caller's list keeps its order. With an even count it takes the upper of the
 * two middle values, such as index 4 of 8.
 */
const median = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1];

test('toy game: careful play deals more damage, and the server calculates the same damage', () => {
  const damageOf = (name: keyof typeof eliminationPlayers, count: number) =>
    SEEDS.slice(0, count).map((seed) => {
      const { damage, taps } = playElimination(seed, eliminationPlayers[name]);
      // `replay` returns undefined as soon as a tap clears nothing, so this also proves that each
      // tap of the player was possible.
      expect(Elimination.replay(seed, taps)).toBe(damage);
      return damage;
    });
  const careless = median(damageOf('careless', 100));
  const attentive = median(damageOf('attentive', 100));
  const skilled = median(damageOf('skilled', 800));
  expect(careless).toBeGreaterThan(28_000);
  expect(attentive).toBeGreaterThan(careless);
  expect(skilled).toBeGreaterThan(80_000);
});

test('a tap clears a connected group, the rest slides down, and large groups clear by themselves', () => {
  for (const seed of SEEDS.slice(0, 100)) {
    const game = Elimination.start(seed);
    for (let tap = 0; tap < MAX_TAPS; tap++) {
      const [group] = groupsOf(game.board);
      // Stays valid as the old board because `clear` builds new columns instead of changing these.
      // If it edited them in place, the comparison below would see the refilled board.
      const boardBefore = game.board;
      const clearings = game.tap(cellIndexOf(group[0], game));
      const [first, ...automaticClearings] = clearings;
      // The set makes the order of the toys irrelevant. A group of 3 deals 100 * 9 = 900.
      expect([new Set(first.toys), first.damage]).toEqual([new Set(group), 100 * group.length ** 2]);
      first.columnsAfter.forEach((toys, x) => {
        const rest = boardBefore[x].filter((toy) => !group.includes(toy));
        // Only the lower end is compared, since new toys are added on top: [a, b, c, d, e] without
        // b and c becomes [a, d, e, new, new].
        expect(toys.slice(0, rest.length)).toEqual(rest);
        expect(toys).toHaveLength(5);
      });
      clearings.forEach(({ columnsAfter }, i) => {
        const largest = groupsOf(columnsAfter)[0].length;
        const next = clearings[i + 1];
        // The board after one clearing is the one in which the next group was found, so that group
        // must be the largest there. After three automatic clearings a large group may remain,
        // hence the limit in the second branch.
        if (next) expect(next.toys.length).toBe(largest);
        else if (automaticClearings.length < 3) expect(largest).toBeLessThan(7);
      });
      expect(automaticClearings.length).toBeLessThanOrEqual(3);
    }
    expect(game.tap(0)).toEqual([]);
  }
});

// Cell 0 is refilled after each tap, so in the first case only the 21st tap fails. Null needs the
// integer check in `replay`: in arithmetic it counts as 0 and would pass as the first field.
test.each([
  ['too many taps', Array(MAX_TAPS + 1).fill(0)],
  ['a field outside the board', [25]],
  ['half a field', [0.5]],
  ['no number', ['0x']],
  ['null', [null]],
])('rejects impossible taps: %s', (_, taps) => {
  expect(Elimination.replay('seed', taps)).toBeUndefined();
});

test('longestFirst puts the longest list first', () => {
  expect([longestFirst([1, 2], [1]), longestFirst([1], [1, 2]), longestFirst([1], [2])]).toEqual([-1, 1, 0]);
});

test('fruit game: no score exceeds the maximum, and careful play scores more', () => {
  const play = (dropper: keyof typeof fruitPlayers) =>
    SEEDS.slice(0, 8).map((seed) => {
      const { score } = playFruitGame(seed, fruitPlayers[dropper]);
      expect(score).toBeLessThanOrEqual(maxFruitScore(seed));
      return score;
    });
  expect(median(play('attentive'))).toBeGreaterThan(1.3 * median(play('careless')));
});

/** Advances a basket by some seconds. */
function advanceFor(game: FruitGame, seconds: number, frame = 1 / 60): void {
  // Frames aren't split, so the last one can carry the game slightly past `seconds`.
  for (let time = 0; time < seconds; time += frame) game.advance(frame);
}

test('two equal fruits merge halfway between them, a fruit merges with only one other, and two of the largest burst', () => {
  const merges: [kind: number, next: number | undefined][] = [];
  const game = new FruitGame('seed', { onMerge: (_x, _y, kind, next) => merges.push([kind, next?.kind]) });
  // Neighbours are 1.98 radii apart and overlap a little, so the middle fruit touches both others
  // but may merge with only one.
  for (const x of [-2, 0, 2]) game.createFruit(0.99 * x * radiusOf(0), radiusOf(0), 0);
  advanceFor(game, 0.1);
  // `splice(0)` also empties the list, so the check below sees only later merges. The new fruit is
  // of kind 1 and gives 10 * 2 = 20 points.
  expect([merges.splice(0), game.score, game.fruits.length]).toEqual([[[0, 1]], 20, 2]);
  // The middle between 0 and 1.98 radii is 0.99 radii. The absolute value accepts a merge with
  // either neighbour.
  expect(Math.abs(game.fruits[1].x)).toBeCloseTo(radiusOf(0), 0);

  const largest = FRUITS.length - 1;
  for (const y of [3, 4.99]) game.createFruit(0, y * radiusOf(largest), largest);
  advanceFor(game, 0.2);
  // Bursting counts like a merge into kind 9: 10 * 512 = 5120, plus the earlier 20. Both large
  // fruits vanish, so the two small ones remain.
  expect([merges, game.score, game.fruits.length]).toEqual([[[largest, undefined]], 5140, 2]);
});

test('fruits stay between the walls, come to rest, and fall the same way at any frame rate', () => {
  const results = [1 / 60, 1 / 30, 1 / 144].map((frame) => {
    const game = new FruitGame('seed');
    for (const x of [-999, 999, 0]) {
      game.drop(x);
      advanceFor(game, 1, frame);
    }
    advanceFor(game, 3, frame);
    for (const { x, kind, isAsleep } of game.fruits) {
      expect(Math.abs(x)).toBeLessThanOrEqual(BASKET_WIDTH / 2 - radiusOf(kind) + 1);
      expect(isAsleep).toBe(true);
    }
    // Positions are rounded to steps of 4, which forgives tiny differences between frame rates.
    return game.fruits.map(({ kind, x }) => [kind, Math.round(x / 4)]);
  });
  expect(results[1]).toEqual(results[0]);
  expect(results[2]).toEqual(results[0]);
});

test("each resting fruit lies on something, even after merges, and fruits don't overlap", () => {
  for (const seed of SEEDS.slice(0, 10)) {
    const game = new FruitGame(seed);
    for (let i = 0; i < 25; i++) {
      // Spreads the drops over -280 to 279 without randomness: -280, -143, -6, 131, 268, -155 and
      // so on.
      game.drop(((i * 137) % 560) - 280);
      advanceFor(game, 0.7);
    }
    advanceFor(game, 3);
    for (const { id, x, y, kind } of game.fruits) {
      // A gap is the distance between the centres minus both radii, so a negative gap is an
      // overlap. The fruit itself is left out.
      const gaps = game.fruits.flatMap((other) =>
        other.id === id
          ? []
          : [[Math.hypot(other.x - x, other.y - y) - radiusOf(kind) - radiusOf(other.kind), other.y]],
      );
      const floor = y - radiusOf(kind);
      // A fruit needs the floor or a fruit with a lower centre within 1 unit. A neighbour at the
      // same height or above doesn't count as support.
      expect(floor < 1 || gaps.some(([gap, height]) => gap < 1 && height < y), `${seed}: one hovers`).toBe(true);
      expect(Math.min(floor, ...gaps.map(([gap]) => gap)), seed).toBeGreaterThan(-4);
    }
  }
});

// In the second case, 480 frames of 0.25 add up to exactly 120 without rounding errors, and the
// game must still be running then.
test.each<[what: string, play: (game: FruitGame) => void, isOver: boolean]>([
  ['the time is up', (game) => advanceFor(game, 120.1), true],
  ['a slow page gets the full time', (game) => advanceFor(game, 120, 0.25), false],
  [
    'a fruit rests above the line',
    (game) => {
      // The bottom fruit is of kind 8 and those above it of kind 7, so the bottom one finds no
      // equal to merge with.
      for (let y = 150; y < LINE_HEIGHT + 150; y += 300) game.createFruit(0, y, 8 - (y > 300 ? 1 : 0));
      game.createFruit(0, LINE_HEIGHT, 6);
      advanceFor(game, 6);
    },
    true,
  ],
  [
    'a fruit falls through the line',
    (game) => {
      game.drop(0);
      advanceFor(game, 3);
    },
    false,
  ],
])('ends the fruit game in the right cases: %s', (_, play, isOver) => {
  const game = new FruitGame('seed');
  play(game);
  expect(game.isOver).toBe(isOver);
});

test('a second drop waits until the next fruit is ready, and drops the announced one', () => {
  const game = new FruitGame('seed');
  const [first, second] = dealFruits('seed');
  expect(game.nextKinds).toEqual(dealFruits('seed').slice(0, 3));
  // The entries are evaluated in order, so the second drop comes with no time in between. It
  // returns null and uses up no fruit: 80 - 1 = 79.
  expect([game.drop(0)?.kind, game.drop(0), game.fruitsLeft]).toEqual([first, null, 79]);
  advanceFor(game, 0.7);
  expect([game.drop(0)?.kind, game.fruits[0].y < DROP_HEIGHT]).toEqual([second, true]);
});

test('rhythm game: only perfect play reaches the maximum score, and both voices are equally frequent', () => {
  const medianScoreOf = (name: keyof typeof rhythmPlayers) =>
    median(SEEDS.map((seed) => playRhythm(seed, TUNE_PARTS, rhythmPlayers[name]).grade));
  const [careless, attentive, skilled, perfect] = (['careless', 'attentive', 'skilled', 'perfect'] as const).map(
    medianScoreOf,
  );
  // 37,800 is the score of 90 perfect notes: ten each at 300, 330 and so on up to 540.
  expect([careless < attentive, attentive < skilled, perfect, maxRhythmScore(TUNE_PARTS)]).toEqual([
    true,
    true,
    37_800,
    37_800,
  ]);
  const voices = SEEDS.flatMap((seed) => new Rhythm(seed, TUNE_PARTS).notes.map(({ voice }) => voice - 1));
  expect(voices.reduce((sum, each) => sum + each, 0) / voices.length).toBeCloseTo(0.5, 1);
});

// The offsets lie close to the limits of 0.06 and 0.13 seconds. A note sung too early stays
// unjudged and can still be hit, whereas the wrong voice uses it up.
test.each<[what: string, late: number, isRight: boolean, verdict: string | undefined, grade: number]>([
  ['on the beat', 0, true, 'perfect', 300],
  ['just early enough to be perfect', -0.059, true, 'perfect', 300],
  ['a little early', -0.061, true, 'good', 100],
  ['a little late', 0.13, true, 'good', 100],
  ['the wrong voice', 0, false, 'miss', 0],
  ['nobody asked', -0.14, true, undefined, 0],
])('judges a note: %s', (_, offset, isRight, verdict, grade) => {
  const game = new Rhythm('seed', [[1, [2, 4]]]);
  const [{ voice }] = game.notes;
  // `3 - voice` swaps voices 1 and 2.
  game.singNote((isRight ? voice : 3 - voice) as Voice, 2 + offset);
  expect([game.notes[0].verdict, game.grade]).toEqual([verdict, grade]);
});

test('a missed note ends the combo, and each note is judged once', () => {
  const game = new Rhythm('seed', [[1, Array.from({ length: 13 }, (_, i) => i)]]);
  for (const { voice, beat } of game.notes.slice(0, 11)) game.singNote(voice, beat);
  // Ten notes give 300 each. The eleventh is sung at a combo of 10 and gives 330.
  expect([game.combo, game.grade]).toEqual([11, 3330]);
  // Note 10 is already judged, so this call meets note 11, which is still 0.95 seconds away, and
  // changes nothing.
  game.singNote(game.notes[10].voice, 10.05);
  game.markMissed(11.2);
  expect([game.combo, game.notes[11].verdict, game.isOver]).toEqual([0, 'miss', false]);
  game.singNote(game.notes[12].voice, 12);
  // The combo restarted at 0, so the last note gives the plain 300.
  expect([game.grade, game.isOver]).toEqual([3630, true]);
});

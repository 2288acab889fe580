import { Elimination, groupsOf, ROWS, type Toy } from '#rules/games/elimination';
import { BASKET_WIDTH, clampToBasket, FruitGame, radiusOf } from '#rules/games/FruitGame';
import { type Note, Rhythm, type TunePart, type Voice } from '#rules/games/rhythm';
import { RandomStream } from '#rules/RandomStream';

// This file contains simulated players for the mini-games, with different degrees of skill.

type TapStrategy = (game: Elimination, random: RandomStream) => number;

export const cellIndexOf = (toy: Toy, { board }: Pick<Elimination, 'board'>): number => {
  const x = board.findIndex((column) => column.includes(toy));
  return x * ROWS + board[x].indexOf(toy);
};

export const eliminationPlayers = {
  careless: (_game, random) => random.nextInt(25),
  attentive: (game) => cellIndexOf(groupsOf(game.board)[0][0], game),
  /** Chooses a large group whose removal leaves another large group. */
  skilled(game) {
    const scoreOf = (group: readonly Toy[]) => {
      const remainingBoard = game.board.map((column) => column.filter((toy) => !group.includes(toy)));
      return group.length ** 2 + (groupsOf(remainingBoard)[0]?.length ?? 0) ** 2;
    };
    const groups = groupsOf(game.board).map((group) => [scoreOf(group), group[0]] as const);
    return cellIndexOf(groups.reduce((a, b) => (b[0] > a[0] ? b : a))[1], game);
  },
} satisfies Record<string, TapStrategy>;

/** Taps until no taps are left or the damage reaches `targetDamage`. */
export function playElimination(
  seed: string,
  chooseTap: TapStrategy = eliminationPlayers.skilled,
  targetDamage = Number.POSITIVE_INFINITY,
) {
  const game = Elimination.start(seed);
  const random = new RandomStream(`taps ${seed}`);
  while (game.tapsLeft > 0 && game.damage < targetDamage) game.tap(chooseTap(game, random));
  return game;
}

type DropStrategy = (basket: FruitGame, random: RandomStream) => number;

export const fruitPlayers = {
  careless: (_basket, random) => (random.next() - 0.5) * BASKET_WIDTH,
  /** Drops the fruit onto an uncovered one of the same kind. If there is none, drops it where the pile is low. */
  attentive({ fruits, nextKinds: [kind] }) {
    const heightAt = (x: number) =>
      fruits.reduce((top, each) => {
        const radius = radiusOf(each.kind);
        return Math.abs(each.x - x) < radius ? Math.max(top, each.y + radius) : top;
      }, 0);
    const sameFruit = fruits.find((each) => each.kind === kind && heightAt(each.x) < each.y + radiusOf(kind) + 5);
    if (sameFruit) return sameFruit.x;
    const pileHeightAt = (x: number) => heightAt(x) + heightAt(x - 20) + heightAt(x + 20);
    return Array.from({ length: 21 }, (_, i) => clampToBasket(30 * (i - 10), kind)).reduce((a, b) =>
      pileHeightAt(b) < pileHeightAt(a) ? b : a,
    );
  },
} satisfies Record<string, DropStrategy>;

/** Drops one fruit per second until the game is over. */
export function playFruitGame(seed: string, chooseDrop: DropStrategy): FruitGame {
  const game = new FruitGame(seed);
  const random = new RandomStream(`drops ${seed}`);
  for (let frame = 0; !game.isOver; frame++) {
    if (frame % 60 === 0 && game.isReady) game.drop(chooseDrop(game, random));
    game.advance(1 / 60);
  }
  return game;
}

/**
 * Skill of a simulated player: standard deviation of the timing in seconds, and probability of pressing the button of a
 * wrong voice.
 */
type RhythmSkill = readonly [inexactness: number, mistakes: number];

export const rhythmPlayers = {
  careless: [0.12, 0.22],
  attentive: [0.065, 0.06],
  skilled: [0.04, 0.02],
  perfect: [0, 0],
} satisfies Record<string, RhythmSkill>;

export function playRhythm(
  seed: string,
  rounds: readonly TunePart[],
  [timingDeviation, mistakeChance]: RhythmSkill,
): Rhythm {
  const game = new Rhythm(seed, rounds);
  const random = new RandomStream(`song ${seed}`);
  const randomDelay = () => (random.next() + random.next() + random.next() - 1.5) * 2 * timingDeviation;
  const createPress = ({ beat, voice }: Note) => ({
    at: beat + randomDelay(),
    voice: (random.nextBoolean(mistakeChance) ? 3 - voice : voice) as Voice,
  });
  const presses = game.notes.map(createPress).sort((a, b) => a.at - b.at);
  for (const { at, voice } of presses) game.singNote(voice, at);
  game.markMissed(Number.POSITIVE_INFINITY);
  return game;
}

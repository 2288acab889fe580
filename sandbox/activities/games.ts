import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { BEGIN, GAMES, type GameCode, type GameStart, prizeOf } from '#rules/activities/games';
import { Elimination } from '#rules/games/elimination';
import { maxFruitScore } from '#rules/games/fruits';
import { maxRhythmScore } from '#rules/games/rhythm';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ActivityError } from '#sandbox/errors/activity';
import { type Args, activity, rowsOf } from '#sandbox/features/activity/activity';
import { runOf } from '#sandbox/features/activity/runs';
import { progress } from '#sandbox/features/campaign/progress';

interface Games {
  /** Game that was started but not finished, and the day of the run on which it began. */
  game?: GameStart & { readonly day: number };
  /** Last result. The client sends it again if the answer was lost. */
  last?: { readonly args: string };
}

interface Today {
  /** Number of games finished today. */
  done: number;
}

/** Best result of each game. It is kept between runs of the activity. */
const records = playerState('games', () => ({ best: {} as Record<number, number> }));

/** Seed of the unfinished game, or '' if there is none. */
export const seedOf = (player: Player, code: GameCode): string =>
  (runOf(player, code)?.state as Games | undefined)?.game?.seed ?? '';

/** Functions that check a result. They return its points, or undefined if the game can't have given them. */
const POINTS: Readonly<Record<GameCode, (args: Args, seed: string) => number | undefined>> = {
  [Code.Elimination]: ({ taps }, seed) => (Array.isArray(taps) ? Elimination.replay(seed, taps) : undefined),
  [Code.HitWatermelon]: ({ score }, seed) => upTo(maxFruitScore(seed), score),
  [Code.FairyFlying]: ({ grade }) => upTo(maxRhythmScore(rowsOf(Code.FairyFlying)[4] ?? []), grade),
};

const upTo = (most: number, points: unknown): number | undefined =>
  Number.isInteger(points) && Number(points) >= 0 && Number(points) <= most ? Number(points) : undefined;

for (const code of GAMES) {
  const left = ({ done }: Today): number => rowsOf(code)[2] - done;

  activity({
    code,
    state: (): Games => ({}),
    today: (): Today => ({ done: 0 }),
    dataOf: (player, { today }) => ({ times: left(today), best: records(player).best[code] ?? 0 }),
    operate(player, { state, today, day, endDt }, args) {
      if (args.operType !== BEGIN.operType) return finish(player, code, state, today, day, args);
      if (player.now >= endDt) throw new RequestError(ActivityError.NotOpen);
      if (left(today) <= 0) throw new RequestError(ActivityError.NoGameLeft);
      // An unfinished game of the same day is continued.
      if (state.game?.day !== day) state.game = { seed: Math.random().toString(36).slice(2), day };
      return { info: { seed: state.game.seed } };
    },
    isUnfinished: ({ state }) => state.game !== undefined,
  });
}

function finish(player: Player, code: GameCode, state: Games, today: Today, day: number, args: Args) {
  const { game, last } = state;
  const text = JSON.stringify(args);
  if (!game && last?.args === text) return {};
  if (!game) throw new RequestError(ActivityError.NotBegun);
  const points = POINTS[code](args, game.seed);
  if (points === undefined) throw new RequestError(ActivityError.ImpossibleScore);
  const { best } = records(player);
  best[code] = Math.max(best[code] ?? 0, points);
  state.game = undefined;
  state.last = { args: text };
  if (game.day === day) today.done++;
  return { clientReward: grant(player, prizeOf(rowsOf(code), points, progress(player).sectionId)) };
}

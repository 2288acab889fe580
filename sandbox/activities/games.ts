import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type GameCode, type GameStart, gamePrizeOf, SKILL_GAMES, START_ARGUMENTS } from '#rules/activities/games';
import { Elimination } from '#rules/games/elimination';
import { maxFruitScore } from '#rules/games/fruits';
import { maxRhythmScore } from '#rules/games/rhythm';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ActivityError } from '#sandbox/errors/activity';
import { type RequestArgs, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { campaignState } from '#sandbox/features/campaign/campaignState';

interface GameRunState {
  /** Game that the player has started but not finished. `day` is the day of the run on which the game began. */
  game?: GameStart & { readonly day: number };
  /**
   * Last accepted result. If the client sends this result again because the answer was lost, the request succeeds
   * without a second reward.
   */
  last?: { readonly args: string };
}

interface DailyState {
  /** Number of games finished today. */
  done: number;
}

/** Best result of each game. It is kept between runs of the activity. */
const gameRecords = playerState('games', () => ({ best: {} as Record<number, number> }));

/** Seed of the unfinished game, or '' if there is none. */
export const unfinishedGameSeed = (player: Player, code: GameCode): string =>
  (runOf(player, code)?.state as GameRunState | undefined)?.game?.seed ?? '';

/**
 * Functions that check the result of a game. They return the number of points, or undefined if the result is
 * impossible.
 */
const SCORE_VALIDATORS: Readonly<Record<GameCode, (args: RequestArgs, seed: string) => number | undefined>> = {
  [Code.Elimination]: ({ taps }, seed) => (Array.isArray(taps) ? Elimination.replay(seed, taps) : undefined),
  [Code.HitWatermelon]: ({ score }, seed) => validPoints(maxFruitScore(seed), score),
  [Code.FairyFlying]: ({ grade }) => validPoints(maxRhythmScore(rowsOf(Code.FairyFlying)[4] ?? []), grade),
};

const validPoints = (maxPoints: number, points: unknown): number | undefined =>
  Number.isInteger(points) && Number(points) >= 0 && Number(points) <= maxPoints ? Number(points) : undefined;

for (const code of SKILL_GAMES) {
  const triesLeft = ({ done }: DailyState): number => rowsOf(code)[2] - done;

  registerActivity({
    code,
    state: (): GameRunState => ({}),
    today: (): DailyState => ({ done: 0 }),
    dataOf: (player, { today }) => ({ times: triesLeft(today), best: gameRecords(player).best[code] ?? 0 }),
    operate(player, { state, today, day, endDt }, args) {
      if (args.operType !== START_ARGUMENTS.operType) return finishGame(player, code, state, today, day, args);
      if (player.now >= endDt) throw new RequestError(ActivityError.NotOpen);
      if (triesLeft(today) <= 0) throw new RequestError(ActivityError.NoGameLeft);
      // An unfinished game of the same day is continued.
      if (state.game?.day !== day) state.game = { seed: Math.random().toString(36).slice(2), day };
      return { info: { seed: state.game.seed } };
    },
    isUnfinished: ({ state }) => state.game !== undefined,
  });
}

function finishGame(
  player: Player,
  code: GameCode,
  state: GameRunState,
  today: DailyState,
  day: number,
  args: RequestArgs,
) {
  const { game, last } = state;
  const argsJson = JSON.stringify(args);
  if (!game && last?.args === argsJson) return {};
  if (!game) throw new RequestError(ActivityError.NotBegun);
  const points = SCORE_VALIDATORS[code](args, game.seed);
  if (points === undefined) throw new RequestError(ActivityError.ImpossibleScore);
  const { best } = gameRecords(player);
  best[code] = Math.max(best[code] ?? 0, points);
  state.game = undefined;
  state.last = { args: argsJson };
  if (game.day === day) today.done++;
  return { clientReward: grant(player, gamePrizeOf(rowsOf(code), points, campaignState(player).sectionId)) };
}

/*
 * Starts three mini-games in the gallery without a server, and builds the data for the view at the
 * end of a game. runGame replaces the request method of the shared activity module and then runs
 * the activity with a config from GAME_CONFIGS. The end view uses the config of one of these
 * games, so its prizes match that game's thresholds.
 */
import { toRecord } from '#config/schema/entities';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { ActivityModuleEventType as Event } from '#module/activity/common/ActivityModuleEventType';
import type { GameResult } from '#module/activity/games/onDemand/frame/ActView337EndView';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type GameCode, type GameConfig, gamePrizeOf } from '#rules/activities/games';
import type { TunePart } from '#rules/games/rhythm';
import { runActivity } from '../activities';
import type { Samples } from '../views';

const REACHED_STAGE = 60;
const [STEAK, CANDY] = [30000103, 30000173];

/** Rounds of the rhythm game with evenly spaced notes. */
const RHYTHM_ROUNDS = [4, 24, 44].map(
  (start, i): TunePart => [
    2 - i * 0.35,
    Array.from({ length: 20 + 10 * i }, (_, note) => start + (note * 15) / (20 + 10 * i)),
  ],
);

/**
 * Makes one row for each threshold, with 15, 30 and 45 as second values. The first row has no
 * prizes, the second has one entry for each of the two codes with amount 1, and the third has the
 * same with 2.
 */
const createConfig = (...points: readonly [number, number, number]): GameConfig => [
  points.map((minPoints, i) => [
    minPoints,
    15 * (i + 1),
    i ? ([STEAK, CANDY].map((code) => [3, code, i]) as never) : [],
  ]),
  ...([5, 3, ['规则', '这里写着怎么玩，一看就会'], RHYTHM_ROUNDS] as const),
];
const GAME_CONFIGS: Readonly<Record<GameCode, GameConfig>> = {
  [Code.FairyFlying]: createConfig(8000, 16_000, 26_000),
  [Code.Elimination]: createConfig(30_000, 50_000, 80_000),
  [Code.HitWatermelon]: createConfig(4000, 8000, 12_000),
};

/**
 * Starts a mini-game that can be played in the gallery. This sample answers the game's requests in place of the server.
 */
function runGame(code: GameCode) {
  const module = ActivityModule.Ins;
  // Must be replaced before the activity runs. The replacement stays on the shared module
  // afterwards.
  module.doCommonOperation = (request, onEnd) => {
    // The answer is delivered before onEnd is called, and its info is a JSON string, not an
    // object.
    module.onAnswer(Event.ON_OPE_CB, request, { info: JSON.stringify({ seed: 'sample' }) });
    onEnd?.();
  };
  return runActivity(code, { data: { times: 3, best: 32_480 }, config: GAME_CONFIGS[code] });
}

export default {
  ChessView: () => runGame(Code.Elimination),
  ActView2017: () => runGame(Code.HitWatermelon),
  FlyMoonView: () => runGame(Code.FairyFlying),
  ActView337EndView: (urlParams?: URLSearchParams) => {
    // Without the parameter, 64,200 lies between the second threshold of 50,000 and the third of
    // 80,000.
    const points = Number(urlParams?.get('points') ?? 64_200);
    return {
      points,
      prizes: GAME_CONFIGS[Code.Elimination][0],
      scoreName: '总伤害',
      rewards: gamePrizeOf(GAME_CONFIGS[Code.Elimination], points, REACHED_STAGE).map(toRecord),
      getGamesLeft: () => 2,
      playAgain: () => {},
    } satisfies GameResult;
  },
} satisfies Samples;

import { toRecord } from '#config/schema/entities';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { ActivityModuleEventType as Event } from '#module/activity/common/ActivityModuleEventType';
import type { GameResult } from '#module/activity/games/onDemand/frame/ActView337EndView';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type GameCode, type GameConfig, prizeOf } from '#rules/activities/games';
import type { Round } from '#rules/games/rhythm';
import { runActivity } from '../activities';
import type { Samples } from '../views';

const STAGE = 60;
const [STEAK, CANDY] = [30000103, 30000173];

/** Rounds of the rhythm game with evenly spaced notes. */
const ROUNDS = [4, 24, 44].map(
  (start, i): Round => [
    2 - i * 0.35,
    Array.from({ length: 20 + 10 * i }, (_, note) => start + (note * 15) / (20 + 10 * i)),
  ],
);

const configOf = (...points: readonly [number, number, number]): GameConfig => [
  points.map((from, i) => [from, 15 * (i + 1), i ? ([STEAK, CANDY].map((code) => [3, code, i]) as never) : []]),
  ...([5, 3, ['规则', '这里写着怎么玩，一看就会'], ROUNDS] as const),
];
const ROWS: Readonly<Record<GameCode, GameConfig>> = {
  [Code.FairyFlying]: configOf(8000, 16_000, 26_000),
  [Code.Elimination]: configOf(30_000, 50_000, 80_000),
  [Code.HitWatermelon]: configOf(4000, 8000, 12_000),
};

/** Runs a game that can be played: the sample answers requests instead of the server. */
function game(code: GameCode) {
  const module = ActivityModule.Ins;
  module.doCommonOperation = (request, onEnd) => {
    module.onAnswer(Event.ON_OPE_CB, request, { info: JSON.stringify({ seed: 'sample' }) });
    onEnd?.();
  };
  return runActivity(code, { data: { times: 3, best: 32_480 }, config: ROWS[code] });
}

export default {
  ChessView: () => game(Code.Elimination),
  ActView2017: () => game(Code.HitWatermelon),
  FlyMoonView: () => game(Code.FairyFlying),
  ActView337EndView: (address?: URLSearchParams) => {
    const points = Number(address?.get('points') ?? 64_200);
    return {
      points,
      prizes: ROWS[Code.Elimination][0],
      scoreName: '总伤害',
      rewards: prizeOf(ROWS[Code.Elimination], points, STAGE).map(toRecord),
      timesLeft: () => 2,
      again: () => {},
    } satisfies GameResult;
  },
} satisfies Samples;

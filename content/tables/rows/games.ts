import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type GameConfig, type GamePrize, SKILL_GAMES } from '#rules/activities/games';
import type { TunePart } from '#rules/games/rhythm';
import { BEATS } from '../../sounds/music';
import { activityRows } from '../activityRows';
import { BUDGET } from '../budget';
import { type ItemName, item } from '../items';

const GAMES_A_DAY = 3;
/** Minutes of food for a game without a prize. */
const COMFORT = 5;

const { potHours, ...things } = BUDGET.gamesOfSkill.day;

/** Three prizes of the middle level pay the amounts of one day. */
const prize = (points: number, share: number): GamePrize => [
  points,
  Math.round(((potHours * 60) / GAMES_A_DAY) * share),
  Object.entries(things).flatMap(([name, num]) => {
    const part = Math.floor((num / GAMES_A_DAY) * share);
    return part > 0 ? [item(name as ItemName, part)] : [];
  }),
];

const game = (
  points: readonly [number, number, number],
  rules: readonly [title: string, tip: string],
  rounds?: readonly TunePart[],
): GameConfig => [
  [prize(points[0], 1 / 2), prize(points[1], 1), prize(points[2], 2)],
  COMFORT,
  GAMES_A_DAY,
  rules,
  rounds,
];

/** Seconds that notes take to reach their circle, by round. */
const FLIGHTS = [2, 1.6, 1.3];
const ROUNDS = BEATS.map((beats, i): TunePart => [FLIGHTS[i], beats]);

const RULES = {
  [Code.FairyFlying]: game([8000, 16000, 26000], ['跟着月亮嚎', '音符落进圆圈时，按下同样的按钮'], ROUNDS),
  [Code.Elimination]: game([30000, 50000, 80000], ['把它撑爆', '点一下相连的同款玩具，一次越多伤害越高']),
  [Code.HitWatermelon]: game([4000, 8000, 12000], ['越抱越大', '两只一样的碰到一起，就会变成更大的一只']),
};

export default [
  tableRows(
    ActivityRowsLO,
    SKILL_GAMES.map((code) => activityRows(code, RULES[code])),
  ),
];

import { tableRows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type GameConfig, type GamePrize, SKILL_GAMES } from '#rules/activities/games';
import type { TunePart } from '#rules/games/rhythm';
import { BEATS } from '../../sounds/music';
import { activityRows } from '../activityRows';
import { BUDGET } from '../budget';
import { type ItemName, item } from '../items';

const GAMES_PER_DAY = 3;
/** Food that players get for a game without a prize, in minutes of idle income. */
const CONSOLATION_MINUTES = 5;

const { potHours, ...dailyItems } = BUDGET.gamesOfSkill.day;

/**
 * Creates the prize for reaching `points`. With a `payRatio` of 1, the three games of a day together pay the daily
 * budget.
 */
const createPrize = (points: number, payRatio: number): GamePrize => [
  points,
  Math.round(((potHours * 60) / GAMES_PER_DAY) * payRatio),
  Object.entries(dailyItems).flatMap(([name, num]) => {
    const amount = Math.floor((num / GAMES_PER_DAY) * payRatio);
    return amount > 0 ? [item(name as ItemName, amount)] : [];
  }),
];

const createGameConfig = (
  points: readonly [number, number, number],
  rules: readonly [title: string, tip: string],
  rounds?: readonly TunePart[],
): GameConfig => [
  [createPrize(points[0], 1 / 2), createPrize(points[1], 1), createPrize(points[2], 2)],
  CONSOLATION_MINUTES,
  GAMES_PER_DAY,
  rules,
  rounds,
];

/** Seconds that a note needs to reach its circle, for each round of the music game. */
const NOTE_FLIGHT_TIMES = [2, 1.6, 1.3];
const SONG_ROUNDS = BEATS.map((beats, i): TunePart => [NOTE_FLIGHT_TIMES[i], beats]);

const GAME_CONFIGS = {
  [Code.FairyFlying]: createGameConfig(
    [8000, 16000, 26000],
    ['跟着月亮嚎', '音符落进圆圈时，按下同样的按钮'],
    SONG_ROUNDS,
  ),
  [Code.Elimination]: createGameConfig([30000, 50000, 80000], ['把它撑爆', '点一下相连的同款玩具，一次越多伤害越高']),
  [Code.HitWatermelon]: createGameConfig([4000, 8000, 12000], ['越抱越大', '两只一样的碰到一起，就会变成更大的一只']),
};

export default [
  tableRows(
    ActivityRowsLO,
    SKILL_GAMES.map((code) => activityRows(code, GAME_CONFIGS[code])),
  ),
];

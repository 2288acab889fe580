import { HeroHandbookLO, HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { HangUpLO } from '#config/tables/stage';
import { RandomStream } from '#rules/RandomStream';

/** State of a player who hasn't done anything yet. */
export interface InitialState {
  name: string;
  avatar: string;
  /** Stage of the campaign. */
  stage: number;
  heroes: readonly { code: number; level: number }[];
}

const FIRST_ROBOT_ID = 1001;
const ROBOT_COUNT = 300;

const NAME_PREFIXES =
  '奔跑的 爱睡的 元气 闪电 月下 贪吃的 勇敢的 温柔的 暴走 快乐 雪地 流浪的 隔壁的 传说的 害羞的 旋风 星空 不挑食的 金牌 迷路的';
const NAME_SUFFIXES = '柯基 二哈 柴柴 金毛 萨摩 斑点 贵宾 牧羊犬 小斗牛 大黄 旺财 豆豆 阿福 雪球 可可';
const [prefixes, suffixes] = [NAME_PREFIXES, NAME_SUFFIXES].map((words) => words.split(' '));

/**
 * Whether the id belongs to a robot. Robots fill rankings, guilds and arenas. Their initial state is computed from the
 * id, so it isn't stored.
 */
export const isRobot = (id: number): boolean => id >= FIRST_ROBOT_ID && id < FIRST_ROBOT_ID + ROBOT_COUNT;

export const robotIds: readonly number[] = Array.from({ length: ROBOT_COUNT }, (_, i) => FIRST_ROBOT_ID + i);

export function initialStateOf(id: number): InitialState {
  if (!isRobot(id)) return { name: `冒险者${id}`, avatar: '', stage: 1, heroes: [] };
  const robotIndex = id - FIRST_ROBOT_ID;
  const [prefixIndex, round] = [robotIndex % prefixes.length, Math.floor(robotIndex / prefixes.length)];
  const name = prefixes[prefixIndex] + suffixes[(prefixIndex + round) % suffixes.length];
  // Progress of the robot in the campaign, from 0 to 1. Robots with adjacent ids get very different values.
  const progress = ((robotIndex * 131 + 130) % ROBOT_COUNT) / ROBOT_COUNT;
  const stage = 1 + Math.floor(HangUpLO.store.length * progress ** 2);
  const heroes = robotHeroes(robotIndex, progress, stage);
  return { name, avatar: AvatarLO.get(heroes[0].avatarCode)?.avatar2 ?? '', stage, heroes };
}

/**
 * Returns random numbers that depend only on the player's id, the day and the purpose. Used for the actions of robots,
 * which can then be computed again instead of being stored.
 */
export const seededRandom = (id: number, day: number, purpose: string): RandomStream =>
  new RandomStream(`${purpose} ${id} ${day}`);

/** Level that players usually have at a stage of the campaign. */
export const typicalLevelAt = (stage: number): number => Math.ceil(stage / 4);

/**
 * Chooses the five heroes of a robot. Robots with more progress get heroes from a later part of the handbook, which
 * lists better heroes last.
 */
function robotHeroes(robotIndex: number, progress: number, stage: number) {
  const handbookRows = HeroHandbookLO.store.getValues();
  const first = Math.floor((handbookRows.length - 8) * progress);
  return Array.from({ length: 5 }, (_, i) => {
    const { code } = handbookRows[first + ((robotIndex + i * 3) % 8)];
    const { avatarCode, maxLevel } = HeroLO.get(code)!;
    return { code, avatarCode, level: Math.min(maxLevel, stage) };
  });
}

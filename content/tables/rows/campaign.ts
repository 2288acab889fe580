import { tableRows } from '#config/AssetWriter';
import type { StageEnemy } from '#config/tables/creep';
import { HangUpChapterLO, HangUpCreepLO, HangUpLO, HangUpTurretLO } from '#config/tables/stage';
import { bossStrength, enemyLevel, enemyStrength, tenMinuteFood } from '../growth';
import { item } from '../items';
import { idleRewards, isBossStage, passRewards, waveRewards } from '../rewards';
import { creepId, STAGE_ENEMIES, type UnitDefinition } from '../units';
import { TORCH_SKILLS } from './skills';

/**
 * Chapters of the campaign: name, background, number of stages, and enemies. The first chapters are short, so that new
 * places appear soon.
 */
const CHAPTERS = [
  ['骨头平原', 'meadow', 8, ['foe_cat', 'foe_flea', 'foe_vacuum']],
  ['泡泡河谷', 'canyon', 12, ['foe_foam', 'foe_foam_pink']],
  ['野猫小巷', 'dusk', 20, ['foe_cat_ginger', 'foe_cat_red']],
  ['跳蚤密林', 'meadow', 40, ['foe_flea_moss', 'foe_flea_ember']],
  ['雷云高地', 'canyon', 40, ['foe_storm', 'foe_storm_dark']],
  ['吸尘工厂', 'dusk', 40, ['foe_vacuum_green', 'foe_vacuum_gold']],
  ['冰封湖岸', 'snow', 60, ['foe_foam_ice', 'foe_flea_blue']],
  ['月光原野', 'dusk', 60, ['foe_flea_glow', 'foe_cat_night']],
  ['雪狼山口', 'snow', 60, ['foe_wolf', 'foe_wolf_seer']],
  ['将军城堡', 'meadow', 60, ['foe_guard', 'foe_archer']],
] as const;

const findEnemy = (id: string): UnitDefinition => STAGE_ENEMIES.find((each) => each.id === id)!;
export const campaignBosses = STAGE_ENEMIES.filter(({ kind }) => kind === 'boss');

/**
 * Kinds of enemies for each stage: the three that appeared last. The kinds of a new chapter replace the oldest ones,
 * one after another.
 */
export const ENEMIES_BY_STAGE = CHAPTERS.flatMap(([, , length, enemies], chapter) =>
  Array.from({ length }, (_, i) => {
    const previousEnemies = CHAPTERS.slice(0, chapter).flatMap(([, , , before]) => before.map(findEnemy));
    const newEnemies = enemies.slice(0, 1 + Math.floor((i * enemies.length) / length)).map(findEnemy);
    return [...previousEnemies, ...newEnemies].slice(-3);
  }),
);

/**
 * Creates the enemies of a wave. Their strength is in thousandths of a hero of the same level. Towers and crystals come
 * first in the list, and their guards stand around them.
 */
function createWave(stage: number, round: number, rounds: number): StageEnemy[] {
  const level = enemyLevel(stage);
  const toStageEnemy = ({ subType }: UnitDefinition, strength: number): StageEnemy => [
    creepId(subType),
    level,
    strength,
  ];
  if (rounds === 1) return [toStageEnemy(campaignBosses[(stage / 4) % campaignBosses.length], bossStrength(stage))];
  const enemies = ENEMIES_BY_STAGE[stage - 1];
  const count = Math.min(5, 2 + Math.floor((stage + round) / 5));
  const repeatEnemies = (length: number) =>
    Array.from({ length }, (_, i) => toStageEnemy(enemies[(stage + round + i) % enemies.length], enemyStrength(stage)));
  if (stage <= 2 || round < rounds - 1) return repeatEnemies(count);
  return round < rounds
    ? [toStageEnemy(findEnemy('fort_tower'), enemyStrength(stage) + 100), ...repeatEnemies(Math.max(1, count - 2))]
    : [toStageEnemy(findEnemy('fort_crystal'), enemyStrength(stage) + 100), ...repeatEnemies(count >> 2)];
}

/**
 * Returns the number of waves on a stage. The last two waves are a crystal tower and its crystal, except on the first
 * two stages and on boss stages.
 */
function waveCountOf(stage: number): number {
  if (isBossStage(stage)) return 1;
  return [4, 3, 2][stage - 1] ?? 5;
}

const waveId = (stage: number, round: number) => 1_100_000 + stage * 100 + round;

export const STAGES = CHAPTERS.flatMap(([, , length], i) => Array.from({ length }, () => i + 1)).map((chapterID, i) => {
  const id = i + 1;
  const rounds = waveCountOf(id);
  return {
    id,
    chapterID,
    waves: Array.from({ length: rounds }, (_, round) => ({
      id: waveId(id, round + 1),
      creeps: createWave(id, round + 1, rounds),
    })),
  };
});

export default [
  tableRows(
    HangUpChapterLO,
    CHAPTERS.map(([name, background], i) => ({ id: i + 1, name, background })),
  ),
  tableRows(
    HangUpLO,
    STAGES.map(({ id, chapterID, waves }) => ({
      id,
      chapterID,
      rewards: waveRewards(id),
      rewardsShow: 1,
      hangUpReward: idleRewards(id),
      round: waves.map((each) => each.id),
      passRewards: passRewards(id),
      sectionType: 1,
      // Dog food for ten minutes. It is called "gold" in the tables.
      baseGold: tenMinuteFood(id),
    })),
  ),
  tableRows(
    HangUpCreepLO,
    STAGES.flatMap(({ waves }) =>
      waves.map(({ id, creeps }) => ({
        id,
        battleRound: 15,
        creep1: creeps[0] ?? '',
        creep2: creeps[1] ?? '',
        creep3: creeps[2] ?? '',
        creep4: creeps[3] ?? '',
        creep5: creeps[4] ?? '',
      })),
    ),
  ),
  tableRows(
    HangUpTurretLO,
    (['torch', 'bigTorch', 'dragonTorch'] as const).map((name, i) => ({
      code: i + 1,
      name: ['竹火把', '烈焰火把', '龙焰火把'][i],
      frequence: [12, 15, 20][i],
      speed: [110, 125, 150][i],
      skill: TORCH_SKILLS[i],
      cost: [item(name)],
    })),
  ),
];

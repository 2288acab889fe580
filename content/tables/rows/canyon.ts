import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { CanyonBuffPoolLO, CanyonLO } from '#config/tables/challenge';
import type { StageEnemy } from '#config/tables/creep';
import { BUDGET } from '../budget';
import { bossStrength, enemyLevel, enemyStrength, hourlyPotFood } from '../growth';
import { diamonds, food, item } from '../items';
import { TALENTS } from '../talents';
import { creepId, type UnitDefinition } from '../units';
import { campaignBosses, ENEMIES_BY_STAGE } from './campaign';

const WAVE_COUNT = 300;
const BOSS_INTERVAL = 10;

/**
 * Last wave up to which the enemies' strength grows by three campaign stages per wave. After that it grows by one stage
 * per wave, because heroes grow more slowly, too.
 */
const LAST_STEEP_WAVE = 70;
const campaignStageOf = (wave: number): number =>
  17 + 3 * Math.min(wave, LAST_STEEP_WAVE) + Math.max(0, wave - LAST_STEEP_WAVE);

/** Average number of enemies in the first waves. */
const MIN_ENEMIES = 5;
const MAX_ENEMIES = 10;
/** Enemies are weaker than in the campaign, because a wave contains more of them. */
const ENEMY_STRENGTH_FACTOR = 0.8;
/** Heroes keep their wounds between the waves, so bosses are weaker than in the campaign. */
const BOSS_STRENGTH_FACTOR = 0.72;

const isBossWave = (wave: number): boolean => wave % BOSS_INTERVAL === 0;

/** Returns the kinds of enemies in a wave, starting with their leader. */
function waveEnemyList(wave: number): UnitDefinition[] {
  if (isBossWave(wave)) return [campaignBosses[(wave / BOSS_INTERVAL) % campaignBosses.length]];
  const stageEnemies = ENEMIES_BY_STAGE[Math.min(campaignStageOf(wave), ENEMIES_BY_STAGE.length) - 1];
  const count = Math.min(MAX_ENEMIES, MIN_ENEMIES + Math.ceil(wave / 4) - (wave % 3));
  return Array.from({ length: count }, (_, i) => stageEnemies[(wave + i) % stageEnemies.length]);
}

function creepsOf(wave: number): StageEnemy[] {
  const stage = campaignStageOf(wave);
  const enemies = waveEnemyList(wave);
  const strength = Math.round(
    isBossWave(wave) ? BOSS_STRENGTH_FACTOR * bossStrength(stage) : ENEMY_STRENGTH_FACTOR * enemyStrength(stage),
  );
  return enemies.map(({ subType }) => [creepId(subType), enemyLevel(stage), strength]);
}

/**
 * Number of waves that an average player passes in a week, including those skipped with the sweep function on six days.
 * Together these waves pay the weekly budget.
 */
const WAVES_PER_WEEK = 120;
const DAYS_PER_WEEK = 6;
const { relicBox, diamonds: dailyDiamonds, potHours } = BUDGET.canyon.day;
const amountPerBoss = (amountPerDay: number): number => (amountPerDay * DAYS_PER_WEEK * BOSS_INTERVAL) / WAVES_PER_WEEK;

/**
 * Factor that raises the food of all waves. It makes up for the early waves, which pay only as much food as early
 * stages.
 */
const EARLY_FOOD_FACTOR = 1.25;

function canyonRewards(wave: number): EntityTriple[] {
  const foodReward = food(
    Math.round((hourlyPotFood(campaignStageOf(wave)) * potHours * DAYS_PER_WEEK * EARLY_FOOD_FACTOR) / WAVES_PER_WEEK),
  );
  return isBossWave(wave) ? [diamonds(amountPerBoss(dailyDiamonds)), foodReward] : [foodReward];
}

export default [
  tableRows(
    CanyonLO,
    Array.from({ length: WAVE_COUNT }, (_, i) => i + 1).map((id) => ({
      id,
      creeps: creepsOf(id),
      battleRound: 20,
      rewards: canyonRewards(id),
      fixedRewards: isBossWave(id) ? [item('relicBox', amountPerBoss(relicBox))] : [],
      positionType: 0,
      avatar: waveEnemyList(id)[0].id,
    })),
  ),
  tableRows(
    CanyonBuffPoolLO,
    TALENTS.map(({ id, kind, weight }) => ({ id, kind, weight })),
  ),
];

import { tableRows } from '#config/AssetWriter';
import { addAttributes, strengthOf } from '#config/growth/attributes';
import { INNATE_ATTRIBUTES } from '#config/growth/HeroUtils';
import { ChampionLO } from '#config/tables/challenge';
import type { StageEnemy } from '#config/tables/creep';
import { BUDGET, type PayAmounts, payToEntities } from '../budget';
import { enemyLevel, enemyStrength, heroAttributes, numbersUpTo } from '../growth';
import { creepId, ENEMIES, type UnitDefinition } from '../units';

/** The cats' towers, each with ten floors. */
const TOWER_NAMES = [
  ...['毛线塔', '纸箱塔', '鱼干塔', '窗台塔', '午睡塔', '猫薄荷塔', '沙发塔', '窗帘塔', '金鱼塔', '花瓶塔'],
  ...['铃铛塔', '罐头塔', '尾巴塔', '暖炉塔', '屋顶塔', '夜宴塔', '月光塔', '呼噜塔', '利爪塔', '胡须塔'],
  ...['牛奶塔', '羽毛塔', '激光塔', '绒球塔', '黑猫塔', '银铃塔', '九命塔', '星夜塔', '王座塔', '女王塔'],
];
const FLOORS_PER_TOWER = 10;

/**
 * Last floor up to which the enemies' strength grows by three campaign stages per floor. After that it grows by one
 * stage per floor.
 */
const LAST_STEEP_FLOOR = 90;
const campaignStageOf = (floor: number) =>
  20 + 3 * Math.min(floor, LAST_STEEP_FLOOR) + Math.max(0, floor - LAST_STEEP_FLOOR);

const findEnemy = (id: string): UnitDefinition => ENEMIES.find((each) => each.id === id)!;
const CATS = ['foe_cat', 'foe_cat_ginger', 'foe_cat_red', 'foe_cat_night'].map(findEnemy);
const CAT_QUEEN = findEnemy('boss_cat');
/** Enemies that fight for the cats. */
const OTHER_ENEMIES = ['foe_storm', 'foe_flea', 'foe_foam_pink', 'foe_vacuum_green', 'foe_flea_glow'].map(findEnemy);

/** Enemies on a floor. The first one is shown looking out of the den. */
function enemiesOnFloor(floor: number): UnitDefinition[] {
  const [first, ...others] = CATS.map((_, i) => CATS[(floor + i) % CATS.length]);
  return [floor % FLOORS_PER_TOWER ? first : CAT_QUEEN, ...others, OTHER_ENEMIES[floor % OTHER_ENEMIES.length]];
}

/** Strength of an enemy, calculated as for heroes. */
function fightCapacityOf({ job, kind, quality }: UnitDefinition, level: number, strength: number): number {
  const { base, growth } = heroAttributes(kind === 'boss' ? kind : job, quality, 1);
  const sum = addAttributes(addAttributes(addAttributes({}, INNATE_ATTRIBUTES), base), growth, level - 1);
  return (strengthOf(sum) * strength) / 1000;
}

/** Number of floors that an average player passes per day in the first two weeks. */
const FLOORS_PER_DAY = 14;
const { potHours } = BUDGET.championTower.day;

/**
 * Contents of the chests that players get for whole towers, in turn. Four chests together pay the budget for the days
 * that an average player needs for four towers.
 */
const CHEST_CONTENTS: readonly PayAmounts[] = [{ goldCoin: 1 }, { call: 1 }, { goldCoin: 1 }, { yarn: 10 }];

export const FLOOR_ROWS = TOWER_NAMES.flatMap((towerName, tower) =>
  numbersUpTo(FLOORS_PER_TOWER).map((floorInTower) => {
    const id = tower * FLOORS_PER_TOWER + floorInTower;
    const stage = campaignStageOf(id);
    const [level, strength] = [enemyLevel(stage), enemyStrength(stage)];
    const enemies = enemiesOnFloor(id);
    const [creep1, creep2, creep3, creep4, creep5] = enemies.map(
      ({ subType }): StageEnemy => [creepId(subType), level, strength],
    );
    return {
      id,
      towerName,
      name: `第${id}层`,
      fightCapacity: Math.round(enemies.reduce((sum, unit) => sum + fightCapacityOf(unit, level, strength), 0)),
      passReward: payToEntities(stage, { ...(id % 2 && { yarn: 1 }), potHours: potHours / FLOORS_PER_DAY }),
      achievementReward:
        floorInTower === FLOORS_PER_TOWER ? payToEntities(stage, CHEST_CONTENTS[tower % CHEST_CONTENTS.length]) : [],
      creep1,
      creep2,
      creep3,
      creep4,
      creep5,
      positionType: '',
    };
  }),
);

export default [tableRows(ChampionLO, FLOOR_ROWS)];

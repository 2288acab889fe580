import { tableRows } from '#config/AssetWriter';
import { addAttributes, strengthOf } from '#config/growth/attributes';
import { INNATE_ATTRIBUTES } from '#config/growth/HeroUtils';
import { ChampionLO } from '#config/tables/challenge';
import type { StageEnemy } from '#config/tables/creep';
import { BUDGET, type Pay, payAt } from '../budget';
import { enemyLevel, foeStrength, heroAttributes, numbersUpTo } from '../growth';
import { creepId, ENEMIES, type UnitDefinition } from '../units';

/** The cats' towers, each with ten floors. */
const TOWERS = [
  ...['毛线塔', '纸箱塔', '鱼干塔', '窗台塔', '午睡塔', '猫薄荷塔', '沙发塔', '窗帘塔', '金鱼塔', '花瓶塔'],
  ...['铃铛塔', '罐头塔', '尾巴塔', '暖炉塔', '屋顶塔', '夜宴塔', '月光塔', '呼噜塔', '利爪塔', '胡须塔'],
  ...['牛奶塔', '羽毛塔', '激光塔', '绒球塔', '黑猫塔', '银铃塔', '九命塔', '星夜塔', '王座塔', '女王塔'],
];
const FLOORS = 10;

/**
 * Up to this floor, the enemies' strength grows by three stages of the campaign per floor. After that it grows by one.
 */
const STEEP = 90;
const stageOf = (floor: number) => 20 + 3 * Math.min(floor, STEEP) + Math.max(0, floor - STEEP);

const enemy = (id: string): UnitDefinition => ENEMIES.find((each) => each.id === id)!;
const CATS = ['foe_cat', 'foe_cat_ginger', 'foe_cat_red', 'foe_cat_night'].map(enemy);
const QUEEN = enemy('boss_cat');
/** Enemies that fight for the cats. */
const HELPERS = ['foe_storm', 'foe_flea', 'foe_foam_pink', 'foe_vacuum_green', 'foe_flea_glow'].map(enemy);

/** Enemies on a floor. The first one is shown looking out of the den. */
function catsOn(floor: number): UnitDefinition[] {
  const [first, ...others] = CATS.map((_, i) => CATS[(floor + i) % CATS.length]);
  return [floor % FLOORS ? first : QUEEN, ...others, HELPERS[floor % HELPERS.length]];
}

/** 战力 of an enemy, calculated as for heroes. */
function powerOf({ job, kind, quality }: UnitDefinition, level: number, strength: number): number {
  const { base, growth } = heroAttributes(kind === 'boss' ? kind : job, quality, 1);
  const sum = addAttributes(addAttributes(addAttributes({}, INNATE_ATTRIBUTES), base), growth, level - 1);
  return (strengthOf(sum) * strength) / 1000;
}

/** Number of floors that an average player passes per day in the first two weeks. */
const A_DAY = 14;
const { potHours } = BUDGET.championTower.day;

/** Contents of the towers' chests, in turn. Four chests pay the budget of the days that four towers take. */
const CHESTS: readonly Pay[] = [{ goldCoin: 1 }, { call: 1 }, { goldCoin: 1 }, { yarn: 10 }];

export const FLOOR_ROWS = TOWERS.flatMap((towerName, tower) =>
  numbersUpTo(FLOORS).map((step) => {
    const id = tower * FLOORS + step;
    const stage = stageOf(id);
    const [level, strength] = [enemyLevel(stage), foeStrength(stage)];
    const cats = catsOn(id);
    const [creep1, creep2, creep3, creep4, creep5] = cats.map(
      ({ subType }): StageEnemy => [creepId(subType), level, strength],
    );
    return {
      id,
      towerName,
      name: `第${id}层`,
      fightCapacity: Math.round(cats.reduce((sum, cat) => sum + powerOf(cat, level, strength), 0)),
      passReward: payAt(stage, { ...(id % 2 && { yarn: 1 }), potHours: potHours / A_DAY }),
      achievementReward: step === FLOORS ? payAt(stage, CHESTS[tower % CHESTS.length]) : [],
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

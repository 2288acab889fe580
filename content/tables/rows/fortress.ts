/*
 * Creates the chapters of the nightmare fights and a row for each fight. A fight's place in its
 * chapter selects the unlocking stage and pay ratio from UNLOCK_STAGES. The stage then sets the
 * level and strength of the enemies, from which the displayed fight capacity is calculated.
 * Chapters and fights are linked by stageCode, which both tables use.
 */
import { tableRows } from '#config/AssetWriter';
import { type Attributes, strengthOf } from '#config/growth/attributes';
import type { StageEnemy } from '#config/tables/creep';
import { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { BUDGET, type PayAmounts, payToEntities } from '../budget';
import { enemyLevel, enemyStrength, heroAttributes } from '../growth';
import { diamonds } from '../items';
import { creepId, STAGE_ENEMIES, type UnitDefinition } from '../units';

/** Fights against each nightmare: [campaign stage that unlocks the fight, multiple of the budget that it pays]. */
const UNLOCK_STAGES = [
  [BUDGET.fortress.opens, 0.6],
  [60, 0.8],
  [100, 1],
  [160, 0.92],
  [240, 1.1],
] as const;
/**
 * Number of campaign stages by which nightmares are ahead. Their strength is that of the enemies this many stages after
 * the unlocking stage.
 */
const STAGES_AHEAD = 6;

const { medal, scroll, steak, meat, yarn, coin } = BUDGET.fortress.day;

/** Nightmares with their rewards, and the weekdays on which each nightmare is open. */
const NIGHTMARE_CHAPTERS: readonly {
  name: string;
  icon: string;
  /**
   * Days 1 to 6 each open exactly one chapter, and day 7 opens all three.
   */
  days: readonly number[];
  /**
   * Amounts for a pay ratio of 1, before scalePay adjusts them to the fight.
   */
  pay: PayAmounts;
  /**
   * Ordered from the first fight to the last. There can be no more dreams than entries in
   * UNLOCK_STAGES, and each foe must be an id in STAGE_ENEMIES, or building the rows throws.
   */
  dreams: readonly (readonly [name: string, foe: string])[];
}[] = [
  {
    name: '噩梦连连',
    icon: 'ghost',
    days: [1, 4, 7],
    pay: { medal, scroll },
    dreams: [
      ['洗澡噩梦', 'foe_foam'],
      ['打雷噩梦', 'foe_storm'],
      ['吸尘噩梦', 'foe_vacuum'],
      ['痒痒噩梦', 'foe_flea'],
      ['停电噩梦', 'foe_storm_dark'],
    ],
  },
  {
    name: '满汉全席',
    icon: 'feast',
    days: [2, 5, 7],
    pay: { steak, meat },
    dreams: [
      ['空碗噩梦', 'foe_cat'],
      ['减肥噩梦', 'foe_foam_pink'],
      ['糊锅噩梦', 'foe_flea_ember'],
      ['青菜噩梦', 'foe_flea_moss'],
      ['馋猫噩梦', 'foe_cat_ginger'],
    ],
  },
  {
    name: '追猫大赛',
    icon: 'cat',
    days: [3, 6, 7],
    pay: { yarn, coin },
    dreams: [
      ['赤爪噩梦', 'foe_cat_red'],
      ['打滑噩梦', 'foe_foam_ice'],
      ['迷路噩梦', 'foe_flea_glow'],
      ['毛球噩梦', 'foe_vacuum_green'],
      ['月影噩梦', 'foe_cat_night'],
    ],
  },
];

/**
 * Both arguments count from 0: the first fight of the first chapter is 101, the last one of the
 * third chapter is 305.
 */
const stageCode = (chapter: number, stage: number) => (chapter + 1) * 100 + stage + 1;
const findEnemy = (id: string): UnitDefinition => STAGE_ENEMIES.find((enemyId) => enemyId.id === id)!;

/** Enemies of a fight: the nightmare and its helpers. */
const nightmareEnemies = (enemyId: string, stage: number): StageEnemy[] => {
  // Strength is in thousandths, so an extra 250 adds a quarter of an enemy's basic attributes.
  const toStageEnemy = (id: string, extraStrength: number): StageEnemy => [
    creepId(findEnemy(id).subType),
    enemyLevel(stage + STAGES_AHEAD),
    enemyStrength(stage + STAGES_AHEAD) + extraStrength,
  ];
  // The nightmare comes first and is the only one with extra strength. Two of its four helpers are
  // weaker copies of itself. The five enemies fill creep1 to creep5.
  return [toStageEnemy(enemyId, 250), ...[enemyId, 'foe_cat', enemyId, 'foe_flea'].map((id) => toStageEnemy(id, 0))];
};

/**
 * Finds the unit again through its creep id, as a StageEnemy no longer holds the job and quality.
 */
function fightCapacityOf([creep, level, strength]: StageEnemy): number {
  const { job, quality } = STAGE_ENEMIES.find(({ subType }) => creepId(subType) === creep)!;
  const { base, growth } = heroAttributes(job, quality, 1);
  const sum: Attributes = {};
  for (const [i, [attr, value]] of base.entries()) {
    // `base` holds the values at level 1, hence `level - 1`. Growth is matched by index, so both
    // lists must name the attributes in the same order. With base 100, growth 10, level 11 and
    // strength 1200, the result is (100 + 10 * 10) * 1.2 = 240.
    sum[attr] = ((value + growth[i][1] * (level - 1)) * strength) / 1000;
  }
  return strengthOf(sum);
}

/**
 * Rounds to whole items but never below 1, so a small daily amount still pays something: 2 at a
 * ratio of 0.6 gives 1.
 */
const scalePay = (pay: PayAmounts, payRatio: number): PayAmounts =>
  Object.fromEntries(Object.entries(pay).map(([name, num]) => [name, Math.max(1, Math.round(num * payRatio))]));

export default [
  tableRows(
    DailyFortressChapterLO,
    NIGHTMARE_CHAPTERS.map(({ name, icon, days, dreams }, i) => ({
      code: i + 1,
      weekNumL: days,
      stageL: dreams.map((_, stage) => stageCode(i, stage)),
      bgIcon: icon,
      chapterName: name,
    })),
  ),
  tableRows(
    DailyFortressStageLO,
    NIGHTMARE_CHAPTERS.flatMap(({ pay, dreams }, chapter) =>
      dreams.map(([stageName, enemyId], i) => {
        // The second fight, for example, unlocks at stage 60, pays 0.8 of the amounts and has
        // enemies of stage 66.
        const [stage, payRatio] = UNLOCK_STAGES[i];
        const creeps = nightmareEnemies(enemyId, stage);
        const [creep1, creep2, creep3, creep4, creep5] = creeps;
        return {
          code: stageCode(chapter, i),
          firstReward: [diamonds(10 * (i + 1))],
          commonReward: payToEntities(stage, scalePay(pay, payRatio)),
          creep1,
          creep2,
          creep3,
          creep4,
          creep5,
          creep6: '' as const,
          positionType: 0,
          typeIcon: enemyId,
          fightCapacity: creeps.reduce((sum, place) => sum + fightCapacityOf(place), 0),
          stageName,
          hangUpSystemId: stage,
        };
      }),
    ),
  ),
];

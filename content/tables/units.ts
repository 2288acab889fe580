import { BOSS_CHARACTERS, BUILDING_CHARACTERS, type Character, ENEMY_CHARACTERS, HEROES } from '../characters/roster';
import type { SkillAction } from './skillActions';
import type { Trait } from './traits';

type SkillEntry = readonly [id: string, name: string, icon: string, action: SkillAction, trait?: Trait];

/** Skill of each hero. Saved games refer to heroes by their index here, so add new ones at the end. */
const HERO_SKILLS: readonly SkillEntry[] = [
  ['retriever_guard', '汪汪警报', 'bark', 'taunt'],
  ['husky_page', '歪读兵书', 'bolt', 'volley'],
  ['corgi_rookie', '短腿突刺', 'dash', 'strike'],
  ['samoyed_nurse', '奶糖急救', 'heal', 'heal'],
  ['bulldog_thief', '翻墙一击', 'bite', 'ambush'],
  ['retriever_farmer', '连珠土豆', 'shot', 'volley'],
  ['shiba_chef', '铁锅当头', 'fist', 'stun'],
  ['husky_scout', '追风箭', 'wings', 'ambush'],
  ['corgi_knight', '骑士誓言', 'guard', 'shield'],
  ['collie_scholar', '之乎者也', 'sleep', 'silence'],
  ['dalmatian_fire', '水火无情', 'tide', 'sunder'],
  ['poodle_sweet', '甜心抱抱', 'heal', 'nurse'],
  ['samoyed_snowball', '雪球轰炸', 'blizzard', 'freeze'],
  ['collie_bard', '牧野战歌', 'song', 'rage'],
  ['husky_wrecker', '拆家狂潮', 'storm', 'sweep'],
  ['poodle_cocoa', '可可迷雾', 'poison', 'poison'],
  ['dalmatian_night', '无声利齿', 'bite', 'ambush'],
  ['bulldog_pirate', '登船作战', 'swords', 'plunder'],
  ['corgi_wind', '落叶飞矢', 'leaf', 'haste'],
  ['retriever_sun', '暖阳普照', 'stars', 'cleanse'],
  ['samoyed_snow', '雪崩', 'blizzard', 'stun'],
  ['poodle_rose', '玫瑰剑舞', 'swords', 'volley'],
  ['shiba_ninja', '影分身', 'dash', 'ambush'],
  ['husky_frost', '霜牙横扫', 'frost', 'freeze'],
  ['corgi_cannon', '轰天炮', 'bomb', 'burn'],
  ['dalmatian_reaper', '夜镰收割', 'poison', 'weaken'],
  ['bulldog_wall', '铜墙铁壁', 'guard', 'guard'],
  ['collie_star', '群星坠落', 'comet', 'burn'],
  ['shiba_flame', '烈焰斩', 'fire', 'burn'],
  ['samoyed_angel', '圣翼天罚', 'wings', 'bless'],
  ['retriever_marshal', '全军突击', 'bark', 'rage'],
  ['shiba_saint', '武圣降临', 'muscle', 'focus'],
];

/**
 * Skill of each enemy. Fight reports refer to enemies by their index here, so add new ones at the end. Each boss has a
 * skill that freezes two heroes with the same power, so a team that beats one boss has a fair chance against the next.
 */
const ENEMY_SKILLS: readonly SkillEntry[] = [
  ['foe_foam', '洗澡时间', 'tide', 'stun'],
  ['foe_foam_pink', '草莓香波', 'heal', 'heal'],
  ['foe_storm', '打雷啦', 'bolt', 'volley'],
  ['foe_storm_dark', '雷雨交加', 'storm', 'volley'],
  ['foe_cat', '趁夜偷袭', 'bite', 'ambush'],
  ['foe_cat_red', '赤爪连环', 'swords', 'strike'],
  ['foe_vacuum', '马力全开', 'storm', 'strike'],
  ['foe_vacuum_green', '毒雾弥漫', 'poison', 'burn'],
  ['foe_flea', '奇痒难耐', 'dash', 'burn'],
  ['foe_flea_blue', '冰壳头槌', 'frost', 'ambush'],
  ['boss_vacuum', '冷风倒吸', 'storm', 'freeze'],
  ['boss_cat', '女王的冷眼', 'frost', 'freeze'],
  ['fort_tower', '晶光乱射', 'stars', 'volley'],
  ['fort_crystal', '水晶之光', 'heal', 'heal'],
  ['boss_foam', '泡泡牢笼', 'tide', 'freeze'],
  ['boss_storm', '冰雹来袭', 'blizzard', 'freeze'],
  ['boss_flea', '透心凉头槌', 'fist', 'freeze'],
  ['foe_cat_ginger', '泰山压顶', 'fist', 'stun'],
  ['foe_flea_moss', '青苔敷料', 'heal', 'heal'],
  ['foe_flea_ember', '火星乱蹦', 'fire', 'burn'],
  ['foe_vacuum_gold', '金光护体', 'guard', 'shield'],
  ['foe_foam_ice', '透心凉', 'frost', 'freeze'],
  ['foe_cat_night', '月下无影', 'bite', 'ambush'],
  ['foe_flea_glow', '萤火迷眼', 'stars', 'silence'],
  ['foe_wolf', '雪夜突袭', 'dash', 'strike'],
  ['foe_wolf_seer', '风雪咒', 'blizzard', 'volley'],
  ['foe_guard', '盾墙', 'guard', 'taunt'],
  ['foe_archer', '万箭齐发', 'leaf', 'volley'],
];

/**
 * Bosses that are fought for damage and can't be beaten: first the seven of the week, starting with Monday, then the
 * world bosses. Each one needs a different team.
 */
const TRIAL_BOSS_SKILLS: readonly SkillEntry[] = [
  ['boss_vacuum', '强力倒吸', 'storm', 'plunder', 'armour'],
  ['boss_foam', '越洗越香', 'tide', 'rinse', 'bubbles'],
  ['boss_cat', '后院行窃', 'bite', 'prowl', 'claws'],
  ['boss_flea', '起床气', 'fist', 'tantrum', 'grumpy'],
  ['boss_storm', '冰雹来袭', 'blizzard', 'hail', 'charged'],
  ['boss_wolf', '雪夜收割', 'frost', 'sweep', 'thorns'],
  ['boss_guard', '铜墙铁壁', 'guard', 'bulwark', 'rampart'],
  ['boss_tycoon', '泰山压顶', 'fist', 'prowl', 'claws'],
  ['boss_shampoo', '草莓泡泡浴', 'tide', 'rinse', 'thorns'],
  ['boss_thunder', '极夜雷暴', 'bolt', 'tantrum', 'grumpy'],
  ['boss_dust', '黄金旋风', 'storm', 'hail', 'bubbles'],
];

export interface UnitDefinition extends Character {
  /** Code of the hero without its stars. */
  subType: number;
  /** Code of its pictures and model in the art table. */
  avatarCode: number;
  skill: { id: number; name: string; icon: string; action: SkillAction };
  /** Special property of a boss. Players have to choose a team that suits it. */
  trait?: Trait;
}

/** Code of a hero with the given number of stars. */
export const heroCode = (subType: number, star = 1) => subType * 100 + star;

/**
 * Creates units from characters and their skills. Their ids and codes are numbered, starting with the values in
 * `firstIds`.
 */
const createUnits = (
  characters: readonly Character[],
  skills: readonly SkillEntry[],
  firstIds: Pick<UnitDefinition, 'subType' | 'avatarCode'> & { skill: number },
): UnitDefinition[] =>
  skills.map(([id, name, icon, action, trait], i) => {
    const character = characters.find((each) => each.id === id);
    if (!character) throw new Error(`There is no character "${id}".`);
    const skill = { id: firstIds.skill + i, name, icon, action };
    return { ...character, subType: firstIds.subType + i, avatarCode: firstIds.avatarCode + i, skill, trait };
  });

export const PLAYER_HEROES: readonly UnitDefinition[] = createUnits(HEROES, HERO_SKILLS, {
  subType: 410001,
  avatarCode: 110001,
  skill: 2001,
});
/** Enemies in the stages of the campaign. */
export const STAGE_ENEMIES: readonly UnitDefinition[] = createUnits(
  [...ENEMY_CHARACTERS, ...BOSS_CHARACTERS, ...BUILDING_CHARACTERS],
  ENEMY_SKILLS,
  {
    subType: 420001,
    avatarCode: 120001,
    skill: 2901,
  },
);
export const TRIAL_BOSSES: readonly UnitDefinition[] = createUnits(BOSS_CHARACTERS, TRIAL_BOSS_SKILLS, {
  subType: 421001,
  avatarCode: 121001,
  skill: 2961,
});
export const ENEMIES: readonly UnitDefinition[] = [...STAGE_ENEMIES, ...TRIAL_BOSSES];
/** Id by which stages refer to an enemy. */
export const creepId = (subType: number) => subType - 370000;

/** Skills that the player's leader learns with destiny points. */
export const LEADER_SKILLS = (
  [
    ['骨头雨', 'bone', 'volley'],
    ['集结号', 'song', 'rage'],
    ['汪吼功', 'bark', 'silence'],
    ['元帅口粮', 'heal', 'nurse'],
    ['万犬奔腾', 'dash', 'sweep'],
  ] as const satisfies readonly (readonly [name: string, icon: string, action: SkillAction])[]
).map(([name, icon, action], i) => ({ id: 5001 + i, name, icon, action }));

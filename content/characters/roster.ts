/*
 * Turns compact rows of data into the list of characters, and finds a character in it by id. Each
 * table goes through `toCharacters`, which names the columns of its rows and stamps one kind on
 * them; the tower and the crystal take one call each. `CHARACTERS` then joins the tables, and
 * `characterOf` searches that list. All of this runs once, when the module loads, so the shared
 * values that rows refer to, such as `LEADER_ACTIONS`, have to stand above the tables that use
 * them.
 */
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { DogLook, EnemyLook, Job, Quality } from './looks';
import type { Action } from './rig/action';
import { chargeAction } from './rig/bipedActions';
import { attackAction } from './rig/bipedAttacks';
import { LIVE_HOST_ACTIONS } from './rig/liveHostActions';

/**
 * The kind says which table a character comes from, not how it looks or fights. 'foe' and 'boss'
 * contain dogs as well as monsters: `foe_wolf` is a husky with a dagger. Code that needs to know
 * whether something is drawn as a dog has to test `look` instead.
 */
export type CharacterKind = 'hero' | 'summoner' | 'soldier' | 'keeper' | 'foe' | 'boss' | 'tower' | 'crystal';

/** A character. Its model is `model/<id>/<id>`, in which a dog is 460 units high. */
export interface Character {
  /**
   * Has to be unique over all tables, because `characterOf` stops at the first match. It also
   * names the folder and file of the model, so the two have to be renamed together.
   */
  id: string;
  name: string;
  /**
   * Not part of a row: it comes from the `toCharacters` call around the table.
   */
  kind: CharacterKind;
  /**
   * Decides the attack style in `styleOf`, but only for a dog without a bow. The shooter
   * `corgi_cannon` gets 'pellet', while the shooter `corgi_wind` carries a bow and gets 'bow'. For
   * monsters the job has no influence there: `foe_cat_ginger` is a tank and still attacks with
   * 'claws'.
   */
  job: Job;
  /**
   * The rows use whole numbers from 1 to 7. Foes all have 3, bosses 6 or 7, and both buildings 5.
   */
  quality: Quality;
  /**
   * The two shapes are told apart by the key `foe`, which `styleOf` looks for with `in`. A dog's
   * look must therefore not have that key, not even with the value undefined.
   */
  look: DogLook | EnemyLook;
  /** Actions that only this character has, or that replace the usual ones. */
  actions?: Readonly<Record<string, Action>>;
}

/**
 * One row of a table. Meaning depends on position alone, so the order here has to match the
 * destructuring in `toCharacters`. The labels are not checked: `id` and `name` are both strings,
 * and a row that swaps them still compiles. `actions` comes last so that rows without actions of
 * their own can simply end after the look.
 */
type CharacterEntry<Look> = [
  id: string,
  name: string,
  job: Job,
  quality: Quality,
  look: Look,
  actions?: Character['actions'],
];

/**
 * Keeps the order of the rows and gives each the same kind. With 'hero', the row that starts
 * 'shiba_saint', '武圣柴帅', 'warrior', 7 becomes an object with that id and name, kind 'hero', job
 * 'warrior' and quality 7. If a row has no actions, the key `actions` still exists with the value
 * undefined, so test its value and not its presence. Looks and actions are passed on without
 * copying, which means that all costumes of the leader share one actions object. Duplicate ids are
 * not noticed here.
 */
const toCharacters = (
  kind: CharacterKind,
  rows: (CharacterEntry<DogLook> | CharacterEntry<EnemyLook>)[],
): Character[] =>
  rows.map(([id, name, job, quality, look, actions]) => ({ id, name, kind, job, quality, look, actions }));

// biome-ignore format: one character a line
export const HEROES = toCharacters('hero', [
  ['shiba_saint', '武圣柴帅', 'warrior', 7, { breed: 'shiba', wear: 'plate', hat: 'general', weapon: 'glaive', back: 'cape' }],
  ['retriever_marshal', '金冠元帅', 'support', 7, { breed: 'retriever', wear: 'plate', hat: 'crown', weapon: 'flag', back: 'cape' }],
  ['samoyed_angel', '圣翼萨摩', 'mage', 7, { breed: 'samoyed', wear: 'robe', hat: 'halo', weapon: 'staff', back: 'wings' }],

  ['shiba_flame', '烈焰柴将', 'warrior', 6, { breed: 'shiba', wear: 'plate', hat: 'band', weapon: 'sword', back: 'cape' }],
  ['collie_star', '星海牧法', 'mage', 6, { breed: 'collie', wear: 'robe', hat: 'wizard', weapon: 'staff' }],
  ['bulldog_wall', '铁壁斗将', 'tank', 6, { breed: 'bulldog', wear: 'heavy', weapon: 'hammer', shield: true }],
  ['dalmatian_reaper', '夜镰斑影', 'assassin', 6, { breed: 'dalmatian', wear: 'robe', hat: 'hood', weapon: 'scythe' }],
  ['corgi_cannon', '轰天柯炮', 'shooter', 6, { breed: 'corgi', wear: 'heavy', hat: 'goggles', weapon: 'cannon' }],

  ['husky_frost', '霜牙枪将', 'warrior', 5, { breed: 'husky', wear: 'plate', hat: 'helm', weapon: 'spear', back: 'cape' }],
  ['shiba_ninja', '墨影柴忍', 'assassin', 5, { breed: 'shiba', coat: 'black', wear: 'vest', hat: 'ninja', weapon: 'katana' }],
  ['poodle_rose', '玫瑰剑姬', 'warrior', 5, { breed: 'poodle', wear: 'plate', hat: 'wreath', weapon: 'rapier', back: 'cape', mood: 'sweet' }],
  ['samoyed_snow', '雪山巨锤', 'tank', 5, { breed: 'samoyed', wear: 'heavy', hat: 'horns', weapon: 'hammer' }],
  ['retriever_sun', '暖阳灯使', 'support', 5, { breed: 'retriever', coat: 'cream', wear: 'robe', hat: 'hood', weapon: 'lantern' }],
  ['corgi_wind', '林风柯射', 'shooter', 5, { breed: 'corgi', wear: 'vest', hat: 'leaf', weapon: 'bow' }],

  ['bulldog_pirate', '海盗老斗', 'warrior', 4, { breed: 'bulldog', coat: 'silver', wear: 'vest', hat: 'tricorn', weapon: 'sword' }],
  ['dalmatian_night', '夜行斑斑', 'assassin', 4, { breed: 'dalmatian', wear: 'vest', hat: 'band', weapon: 'dagger' }],
  ['poodle_cocoa', '可可魔女', 'mage', 4, { breed: 'poodle', coat: 'chocolate', wear: 'robe', hat: 'wizard', weapon: 'wand', mood: 'sweet' }],
  ['husky_wrecker', '拆家二哈', 'tank', 4, { breed: 'husky', coat: 'copper', wear: 'heavy', hat: 'horns', weapon: 'bone' }],
  ['collie_bard', '草原琴师', 'support', 4, { breed: 'collie', coat: 'copper', wear: 'vest', hat: 'beret', weapon: 'lute' }],
  ['samoyed_snowball', '雪球炮手', 'shooter', 4, { breed: 'samoyed', wear: 'vest', hat: 'goggles', weapon: 'slingshot' }],

  ['poodle_sweet', '甜心贵宾', 'support', 3, { breed: 'poodle', wear: 'robe', hat: 'ribbon', weapon: 'wand', mood: 'sweet' }],
  ['dalmatian_fire', '消防斑斑', 'warrior', 3, { breed: 'dalmatian', wear: 'heavy', hat: 'fireHelmet', weapon: 'axe' }],
  ['collie_scholar', '书香牧牧', 'mage', 3, { breed: 'collie', coat: 'merle', wear: 'robe', hat: 'scholar', weapon: 'book', mood: 'calm' }],
  ['corgi_knight', '短腿骑士', 'tank', 3, { breed: 'corgi', wear: 'plate', hat: 'helm', weapon: 'sword', shield: true }],
  ['husky_scout', '雪橇猎手', 'shooter', 3, { breed: 'husky', wear: 'vest', hat: 'hood', weapon: 'bow' }],

  ['shiba_chef', '柴火大厨', 'tank', 2, { breed: 'shiba', coat: 'cream', wear: 'apron', hat: 'chef', weapon: 'pan' }],
  ['retriever_farmer', '种田阿金', 'shooter', 2, { breed: 'retriever', wear: 'vest', hat: 'straw', weapon: 'slingshot' }],
  ['bulldog_thief', '飞檐斗斗', 'assassin', 2, { breed: 'bulldog', coat: 'black', wear: 'vest', hat: 'ninja', weapon: 'dagger' }],
  ['samoyed_nurse', '奶糖护士', 'support', 2, { breed: 'samoyed', wear: 'apron', hat: 'nurse', weapon: 'lantern', mood: 'sweet' }],

  ['corgi_rookie', '柯基新兵', 'warrior', 1, { breed: 'corgi', coat: 'cream', wear: 'vest', weapon: 'spear' }],
  ['husky_page', '哈哈书童', 'mage', 1, { breed: 'husky', wear: 'vest', hat: 'beret', weapon: 'book' }],
  ['retriever_guard', '看门阿黄', 'tank', 1, { breed: 'retriever', wear: 'vest', hat: 'band', weapon: 'bone', shield: true }],
]);

/** Additional actions of the leader: two attacks and a way to run. */
const LEADER_ACTIONS = {
  gongji2: attackAction('slash'),
  gongji3: attackAction('thrust'),
  [ROLE_ACTION.PB2]: chargeAction,
};

/** The player's leader. There is one entry for each costume. */
// biome-ignore format: one character a line
export const SUMMONERS = toCharacters('summoner', [
  ['summoner_marshal', '阿黄元帅', 'support', 5, { breed: 'retriever', wear: 'opera', hat: 'marshal', weapon: 'baton', back: 'pennants' }, LEADER_ACTIONS],
  ['summoner_holiday', '海岛假日', 'shooter', 5, { breed: 'retriever', wear: 'shirt', hat: 'sunhat', weapon: 'coconut', clothColors: ['#FF8A66', '#E4482F'] }, LEADER_ACTIONS],
  ['summoner_wizard', '星夜法师', 'mage', 6, { breed: 'retriever', wear: 'robe', hat: 'wizard', weapon: 'staff', back: 'cape' }, LEADER_ACTIONS],
  ['summoner_dinosaur', '恐龙睡衣', 'tank', 4, { breed: 'retriever', wear: 'dinosaur', hat: 'dinosaur', weapon: 'bone', mood: 'sweet', clothColors: ['#9BDB62', '#4FA83E'] }, LEADER_ACTIONS],
  ['summoner_astronaut', '登月先锋', 'mage', 7, { breed: 'retriever', wear: 'spacesuit', hat: 'bubble', weapon: 'flag', clothColors: ['#FFFFFF', '#C3D2E8'] }, LEADER_ACTIONS],
]);

/**
 * The lighter colour comes first, then the darker one. `as const` keeps this a readonly pair;
 * without it the type would widen to an array of strings of any length. All three red soldiers
 * share this array.
 */
const RED_CLOTH = ['#F2573B', '#B42A1D'] as const;
/**
 * Same order as the red pair. Only the cloth follows from it: the pillow of each side is chosen by
 * `weapon` in the rows, so a new team colour does not change the pillows.
 */
const BLUE_CLOTH = ['#4C9BEF', '#2A5CB8'] as const;

/** Soldiers of the guild war: 1 to 3 belong to the red side, 4 to 6 to the blue side. */
// biome-ignore format: one character a line
export const SOLDIERS = toCharacters('soldier', [
  ['XB_01', '红旗刀兵', 'warrior', 1, { breed: 'shiba', wear: 'vest', hat: 'helm', weapon: 'redPillow', shield: true, clothColors: RED_CLOTH }],
  ['XB_02', '红旗枪兵', 'tank', 1, { breed: 'shiba', wear: 'heavy', hat: 'band', weapon: 'redPillow', clothColors: RED_CLOTH }],
  ['XB_03', '红旗弓兵', 'shooter', 1, { breed: 'shiba', wear: 'vest', hat: 'hood', weapon: 'redPillow', clothColors: RED_CLOTH }],
  ['XB_04', '蓝旗刀兵', 'warrior', 1, { breed: 'husky', wear: 'vest', hat: 'helm', weapon: 'bluePillow', shield: true, clothColors: BLUE_CLOTH }],
  ['XB_05', '蓝旗枪兵', 'tank', 1, { breed: 'husky', wear: 'heavy', hat: 'band', weapon: 'bluePillow', clothColors: BLUE_CLOTH }],
  ['XB_06', '蓝旗弓兵', 'shooter', 1, { breed: 'husky', wear: 'vest', hat: 'hood', weapon: 'bluePillow', clothColors: BLUE_CLOTH }],
]);

/** The owner of the shop, two dogs beside the torches, and the host of the live stream. */
// biome-ignore format: one character a line
export const NPC_CHARACTERS = toCharacters('keeper', [
  ['hero_065_03', '黑市老板', 'support', 4, { breed: 'bulldog', wear: 'apron', hat: 'tricorn', weapon: 'lantern' }],
  ['camp_scout', '露营柯基', 'shooter', 1, { breed: 'corgi', wear: 'vest', hat: 'leaf', weapon: 'hotDog' }],
  ['camp_fireman', '值班斑斑', 'warrior', 1, { breed: 'dalmatian', wear: 'heavy', hat: 'fireHelmet', weapon: 'extinguisher' }],
  ['NZB_01', '卷卷主播', 'support', 4, { breed: 'poodle', wear: 'robe', hat: 'ribbon', mood: 'sweet' }, LIVE_HOST_ACTIONS],
]);

// biome-ignore format: one character a line
export const ENEMY_CHARACTERS = toCharacters('foe', [
  ['foe_foam', '泡泡怪', 'tank', 3, { foe: 'foam' }],
  ['foe_foam_pink', '草莓泡泡怪', 'support', 3, { foe: 'foam', tint: ['#FFB3D1', '#D95C95'] }],
  ['foe_foam_ice', '冰沙泡泡怪', 'tank', 3, { foe: 'foam', tint: ['#E6FBFF', '#7FC4DE'] }],
  ['foe_storm', '雷云怪', 'mage', 3, { foe: 'storm' }],
  ['foe_storm_dark', '暴雨怪', 'mage', 3, { foe: 'storm', tint: ['#7FA0D8', '#34508F'] }],
  ['foe_cat', '大盗猫', 'assassin', 3, { foe: 'cat' }],
  ['foe_cat_red', '赤爪猫', 'warrior', 3, { foe: 'cat', tint: ['#C0567E', '#7E2F57'] }],
  ['foe_cat_ginger', '橘胖猫', 'tank', 3, { foe: 'cat', tint: ['#F2A04A', '#B8621F'] }],
  ['foe_cat_night', '月影猫', 'assassin', 3, { foe: 'cat', tint: ['#5F86C4', '#2B4880'] }],
  ['foe_vacuum', '吸尘怪', 'warrior', 3, { foe: 'vacuum' }],
  ['foe_vacuum_green', '毒雾吸尘怪', 'shooter', 3, { foe: 'vacuum', tint: ['#58C2A4', '#23776E'] }],
  ['foe_vacuum_gold', '镀金吸尘怪', 'tank', 3, { foe: 'vacuum', tint: ['#FFD76A', '#C98A1E'] }],
  ['foe_flea', '铁头跳蚤', 'shooter', 3, { foe: 'flea' }],
  ['foe_flea_blue', '冰壳跳蚤', 'assassin', 3, { foe: 'flea', tint: ['#86B4F2', '#4567B4'] }],
  ['foe_flea_moss', '青苔跳蚤', 'support', 3, { foe: 'flea', tint: ['#A6CF5C', '#55802F'] }],
  ['foe_flea_ember', '火炭跳蚤', 'shooter', 3, { foe: 'flea', tint: ['#FF9A5C', '#B23A2A'] }],
  ['foe_flea_glow', '萤光跳蚤', 'mage', 3, { foe: 'flea', tint: ['#F4F58A', '#8FA838'] }],
  ['foe_wolf', '雪狼', 'assassin', 3, { breed: 'husky', coat: 'silver', wear: 'vest', weapon: 'dagger', mood: 'wild', clothColors: ['#5B6C94', '#333F63'] }],
  ['foe_wolf_seer', '雪狼巫师', 'mage', 3, { breed: 'husky', coat: 'silver', wear: 'robe', hat: 'hood', weapon: 'staff', mood: 'wild', clothColors: ['#7A5FB0', '#45316F'] }],
  ['foe_guard', '城堡铁卫', 'tank', 3, { breed: 'bulldog', coat: 'black', wear: 'heavy', hat: 'helm', weapon: 'axe', shield: true, mood: 'wild', clothColors: ['#6A5A94', '#3A2F5E'] }],
  ['foe_archer', '城堡弓卫', 'shooter', 3, { breed: 'dalmatian', wear: 'vest', hat: 'hood', weapon: 'bow', mood: 'wild', clothColors: ['#6A5A94', '#3A2F5E'] }],
]);

// biome-ignore format: one character a line
export const BOSS_CHARACTERS = toCharacters('boss', [
  ['boss_vacuum', '吸尘魔王', 'warrior', 6, { foe: 'vacuum', tint: ['#A06BE8', '#55319E'], crown: true }],
  ['boss_cat', '盗猫女王', 'assassin', 6, { foe: 'cat', tint: ['#3F4A8C', '#232B5C'], crown: true }],
  ['boss_foam', '泡泡大王', 'tank', 6, { foe: 'foam', tint: ['#8FF0D2', '#2C9C93'], crown: true }],
  ['boss_storm', '雷霆大帝', 'mage', 6, { foe: 'storm', tint: ['#F08A8A', '#9A3565'], crown: true }],
  ['boss_flea', '跳蚤将军', 'shooter', 6, { foe: 'flea', tint: ['#F0607A', '#93264E'], crown: true }],
  ['boss_wolf', '雪狼大王', 'assassin', 6, { breed: 'husky', coat: 'silver', wear: 'plate', hat: 'crown', weapon: 'scythe', back: 'cape', mood: 'wild', clothColors: ['#6C7FD0', '#33407E'] }],
  ['boss_guard', '铁卫统领', 'tank', 6, { breed: 'bulldog', coat: 'black', wear: 'heavy', hat: 'crown', weapon: 'hammer', shield: true, mood: 'wild', clothColors: ['#8A5AB8', '#46307A'] }],
  ['boss_tycoon', '橘猫大亨', 'tank', 7, { foe: 'cat', tint: ['#FFB45A', '#C4641C'], crown: true }],
  ['boss_shampoo', '草莓浴霸', 'support', 7, { foe: 'foam', tint: ['#FF9CC8', '#B8407E'], crown: true }],
  ['boss_thunder', '极夜雷皇', 'mage', 7, { foe: 'storm', tint: ['#6E8BE8', '#2A2F7E'], crown: true }],
  ['boss_dust', '镀金吸王', 'warrior', 7, { foe: 'vacuum', tint: ['#FFE07A', '#C4861A'], crown: true }],
]);

/** Buildings that enemies guard at the end of a stage. The tower fights back; the crystal hardly does. */
// biome-ignore format: one character a line
export const BUILDING_CHARACTERS = [
  ...toCharacters('tower', [['fort_tower', '水晶塔', 'mage', 5, { foe: 'tower' }]]),
  ...toCharacters('crystal', [['fort_crystal', '水晶', 'support', 5, { foe: 'crystal' }]]),
];

/**
 * A new table has to be spread in here as well, otherwise `characterOf` throws for its ids. The
 * spreads copy references, so an entry is the same object as in its own table, and a change to one
 * would show in both. `readonly` protects the list at compile time, but not the characters in it.
 */
export const CHARACTERS: readonly Character[] = [
  ...[...HEROES, ...SUMMONERS, ...SOLDIERS, ...NPC_CHARACTERS],
  ...[...ENEMY_CHARACTERS, ...BOSS_CHARACTERS, ...BUILDING_CHARACTERS],
];

/**
 * Throws for an unknown id instead of returning undefined, so callers can use the result without a
 * check, and a typing mistake in a data table shows up at once. The comparison is exact: 'XB_01'
 * is found, 'xb_01' is not.
 */
export function characterOf(id: string): Character {
  // Searches from the start on each call. If two tables used the same id, the earlier one would
  // win: a hero would hide a foe.
  const character = CHARACTERS.find((each) => each.id === id);
  // The quotes make stray spaces around the id visible in the message.
  if (!character) throw new Error(`Unknown character "${id}"`);
  return character;
}

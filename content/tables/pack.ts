import { BOSSES, type Character, FOES, FORTS, HEROES } from '../characters/roster';
import type { Deed } from './deeds';

/** The own skill of each hero. Saved games name heroes by their place here: new ones go to the end. */
const HERO_SKILLS: readonly (readonly [id: string, name: string, icon: string, deed: Deed])[] = [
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

export interface PackMember extends Character {
  /** The hero itself, whatever its stars. */
  subType: number;
  /** Key of its art. */
  avatarCode: number;
}

export interface Hero extends PackMember {
  skill: { id: number; name: string; icon: string; deed: Deed };
}

/** The code of a hero with so many stars. */
export const heroCode = (subType: number, star = 1) => subType * 100 + star;

export const PACK: readonly Hero[] = HERO_SKILLS.map(([id, name, icon, deed], i) => {
  const character = HEROES.find((hero) => hero.id === id);
  if (!character) throw new Error(`There is no hero "${id}".`);
  const skill = { id: 2001 + i, name, icon, deed };
  return { ...character, subType: 410001 + i, avatarCode: 110001 + i, skill };
});

const enemy = (character: Character, i: number): PackMember => ({
  ...character,
  subType: 420001 + i,
  avatarCode: 120001 + i,
});
export const ENEMIES: readonly PackMember[] = [...FOES, ...BOSSES, ...FORTS].map(enemy);
/** The creep that stands for an enemy in stages. */
export const creepId = (subType: number) => subType - 370000;

/*
 * Maps each profession to its label and its icon paths, and gives the ranks by which professions
 * and races are sorted.
 */
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroProfessionType_Hero_Enum as Profession, HeroRaceType_Hero_Enum as Race } from '#proxy/HeroProto';

export interface ProfessionLook {
  readonly name: string;
  readonly icon: string;
  readonly smallIcon: string;
  readonly tabIcon: string;
}

/**
 * One stem yields all three paths: "zhanshi" gives jspy_icon_zhanshi, bz_img_zhanshi and
 * common_btn_zhanshi.
 */
const profession = (name: string, stem: string): ProfessionLook => ({
  name,
  icon: ResPathUtils.getCommonTexturePath(`profession/jspy_icon_${stem}`),
  smallIcon: ResPathUtils.getCommonTexturePath(`profession/bz_img_${stem}`),
  tabIcon: ResPathUtils.getCommonTexturePath(`tab/common_btn_${stem}`),
});

/**
 * Entry 0 has empty texts, so a lookup with 0 still returns a look.
 */
export const PROFESSION_CONFIG: Readonly<Record<number, ProfessionLook>> = {
  0: { name: '', icon: '', smallIcon: '', tabIcon: '' },
  [Profession.Warrior]: profession('战士', 'zhanshi'),
  [Profession.Enchanter]: profession('坦克', 'tanke'),
  [Profession.Assassinator]: profession('刺客', 'cike'),
  [Profession.Pastor]: profession('法师', 'fashi'),
  [Profession.Assistor]: profession('辅助', 'fuzhu'),
  [Profession.Shooter]: profession('射手', 'sheshou'),
};

/**
 * Assistor and Shooter have no rank here, so looking them up gives undefined.
 */
export const HERO_SORT_ORDER: Readonly<Record<number, number>> = {
  [Profession.Warrior]: 1,
  [Profession.Enchanter]: 2,
  [Profession.Pastor]: 3,
  [Profession.Assassinator]: 4,
};

/**
 * Race.None has the highest number, which puts it last in ascending order.
 */
export const HERO_Race_SORT_ORDER: Readonly<Record<number, number>> = {
  [Race.Wind]: 1,
  [Race.Soil]: 2,
  [Race.Water]: 3,
  [Race.Fire]: 4,
  [Race.None]: 5,
};

import { ResPathUtils } from '#extension/resource/ResPathUtils';
import {
  HeroProfessionType_Hero_Enum as Profession,
  HeroRaceType_Hero_Enum as Race,
  HeroProfessionSubType_Hero_Enum as Sub,
} from '#proxy/HeroProto';

export interface ProfessionDisplay {
  readonly name: string;
  readonly icon: string;
  readonly smallIcon: string;
  readonly tabIcon: string;
}

const professionDisplay = (name: string, stem: string): ProfessionDisplay => ({
  name,
  icon: ResPathUtils.getCommonTexturePath(`profession/jspy_icon_${stem}`),
  smallIcon: ResPathUtils.getCommonTexturePath(`profession/bz_img_${stem}`),
  tabIcon: ResPathUtils.getCommonTexturePath(`tab/common_btn_${stem}`),
});

export const PROFESSION_CONFIG: Readonly<Record<number, ProfessionDisplay>> = {
  0: { name: '', icon: '', smallIcon: '', tabIcon: '' },
  [Profession.Warrior]: professionDisplay('战士', 'zhanshi'),
  [Profession.Enchanter]: professionDisplay('坦克', 'tanke'),
  [Profession.Assassinator]: professionDisplay('刺客', 'cike'),
  [Profession.Pastor]: professionDisplay('法师', 'fashi'),
  [Profession.Assistor]: professionDisplay('辅助', 'fuzhu'),
  [Profession.Shooter]: professionDisplay('射手', 'sheshou'),
};

export const HERO_SORT_ORDER: Readonly<Record<number, number>> = {
  [Profession.Warrior]: 1,
  [Profession.Enchanter]: 2,
  [Profession.Pastor]: 3,
  [Profession.Assassinator]: 4,
};

export const HERO_Race_SORT_ORDER: Readonly<Record<number, number>> = {
  [Race.Wind]: 1,
  [Race.Soil]: 2,
  [Race.Water]: 3,
  [Race.Fire]: 4,
  [Race.None]: 5,
};

export interface SubProfessionDisplay {
  readonly name: string;
  readonly icon: string;
  readonly haoloIcon: string;
}

const subProfessionDisplay = (name: string, stem: string, halo: number): SubProfessionDisplay => ({
  name,
  icon: ResPathUtils.getCommonTexturePath(`hero_ar/common_icon_zhiye_${stem}`),
  haoloIcon: ResPathUtils.getShuzhiPath(`halo_${halo}`),
});

export const SubProfessionConfig: Readonly<Record<number, SubProfessionDisplay>> = {
  0: { name: '', icon: '', haoloIcon: '' },
  [Sub.DefenseWarrior]: subProfessionDisplay('防战', 'fangzhan', 11),
  [Sub.MadWarrior]: subProfessionDisplay('狂战', 'kuangzhan', 12),
  [Sub.ElementEnchanter]: subProfessionDisplay('元素师', 'yuansu', 15),
  [Sub.RiotEnchanter]: subProfessionDisplay('魔导师', 'modao', 16),
  [Sub.WizardEnchanter]: subProfessionDisplay('巫师', 'wushi', 17),
  [Sub.FetePastor]: subProfessionDisplay('祭司', 'jisi', 18),
  [Sub.Warlock]: subProfessionDisplay('术士', 'shushi', 19),
  [Sub.RiotHunter]: subProfessionDisplay('猎魔', 'liemo', 13),
  [Sub.NightHunter]: subProfessionDisplay('夜行者', 'yexingzhe', 14),
};

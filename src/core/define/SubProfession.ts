/*
 * Maps each subprofession to its label, its icon and its halo picture, with both paths built when
 * the module loads.
 */
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroProfessionSubType_Hero_Enum as Sub } from '#proxy/HeroProto';

export interface SubProfessionLook {
  readonly name: string;
  readonly icon: string;
  readonly haoloIcon: string;
}

/**
 * The halo number is part of a file name: 11 gives the path for halo_11.
 */
const subProfession = (name: string, stem: string, halo: number): SubProfessionLook => ({
  name,
  icon: ResPathUtils.getCommonTexturePath(`hero_ar/common_icon_zhiye_${stem}`),
  haoloIcon: ResPathUtils.getShuzhiPath(`halo_${halo}`),
});

/**
 * The type promises a look for every number, but one that isn't listed gives undefined. Entry 0
 * has only empty texts.
 */
export const SubProfessionConfig: Readonly<Record<number, SubProfessionLook>> = {
  0: { name: '', icon: '', haoloIcon: '' },
  [Sub.DefenseWarrior]: subProfession('防战', 'fangzhan', 11),
  [Sub.MadWarrior]: subProfession('狂战', 'kuangzhan', 12),
  [Sub.ElementEnchanter]: subProfession('元素师', 'yuansu', 15),
  [Sub.RiotEnchanter]: subProfession('魔导师', 'modao', 16),
  [Sub.WizardEnchanter]: subProfession('巫师', 'wushi', 17),
  [Sub.FetePastor]: subProfession('祭司', 'jisi', 18),
  [Sub.Warlock]: subProfession('术士', 'shushi', 19),
  [Sub.RiotHunter]: subProfession('猎魔', 'liemo', 13),
  [Sub.NightHunter]: subProfession('夜行者', 'yexingzhe', 14),
};

import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';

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

import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { SkillBaseLO } from '#config/tables/skill';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/** Returns the name, skill description and model path of a boss, by the code of its unit. */
export function bossIntroductionOf(code: number): { name: string; trait: string; model: string } {
  const boss = HeroLO.get(code);
  const avatar = AvatarLO.get(boss?.avatarCode ?? 0);
  const skill = SkillBaseLO.get(boss?.actSkill ?? 0);
  const trait = skill ? `${skill.name}：${skill.desc}` : '';
  const model = avatar?.model ?? '';
  return { name: avatar?.name ?? '', trait, model: ResPathUtils.getCharacterPath(model) };
}

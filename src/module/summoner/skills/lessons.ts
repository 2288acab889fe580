import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SkillBaseLO } from '#config/tables/skill';
import type { SummonerDestinyLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/** Qualities whose colours the skills have, in the order in which he learns them. */
const COLORS = [4, 3, 2, 5, 1];

/** The skill that a point of his destiny teaches, if any. */
export const skillOf = ({ desSkill }: SummonerDestinyLO): SkillBaseLO | undefined =>
  SkillBaseLO.get(Json.parse(desSkill)?.[0] ?? 0);

const lessons = (): SummonerDestinyLO[] => SummonerUtils.getDestinyPath().filter((point) => skillOf(point));

/** The first skill that he can learn. */
export const firstLesson = (): SkillBaseLO | undefined => lessons().map(skillOf)[0];

/** The point of his destiny that teaches a skill. */
export const lessonOf = (skillCode: number): SummonerDestinyLO | undefined =>
  lessons().find((point) => skillOf(point)?.id === skillCode);

/** What lies behind a skill's icon; nothing but a place without one. */
export function skillGround(skillCode: number): string {
  const place = lessons().findIndex((point) => skillOf(point)?.id === skillCode);
  return ResPathUtils.getCommonTexturePath(`item_frame/common_img_wppzk_${COLORS[place % COLORS.length] ?? 0}`);
}

export const skillIcon = (skillCode: number): string => {
  const { iconName } = SkillBaseLO.get(skillCode) ?? {};
  return iconName ? ResPathUtils.getShuzhiPath(`skill/${iconName}`) : '';
};

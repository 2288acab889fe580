import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SkillBaseLO } from '#config/tables/skill';
import type { SummonerDestinyLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/**
 * Qualities whose colours the skill frames use, in the order in which the leader learns the skills. After the last
 * quality, the list starts again.
 */
const FRAME_QUALITIES = [4, 3, 2, 5, 1];

/** Returns the skill that a point of the leader's destiny path teaches, if any. */
export const skillOfPoint = ({ desSkill }: SummonerDestinyLO): SkillBaseLO | undefined =>
  SkillBaseLO.get(Json.parse(desSkill)?.[0] ?? 0);

const getSkillPoints = (): SummonerDestinyLO[] => SummonerUtils.getDestinyPath().filter((point) => skillOfPoint(point));

/** Returns the first skill that the leader can learn. */
export const getFirstLearnableSkill = (): SkillBaseLO | undefined => getSkillPoints().map(skillOfPoint)[0];

/** Returns the point of the leader's destiny path that teaches a skill. */
export const getPointForSkill = (skillCode: number): SummonerDestinyLO | undefined =>
  getSkillPoints().find((point) => skillOfPoint(point)?.id === skillCode);

/** Returns the path of the frame behind a skill's icon. If `skillCode` is 0, returns the frame of an empty slot. */
export function getSkillFramePath(skillCode: number): string {
  const skillIndex = getSkillPoints().findIndex((point) => skillOfPoint(point)?.id === skillCode);
  return ResPathUtils.getCommonTexturePath(
    `item_frame/common_img_wppzk_${FRAME_QUALITIES[skillIndex % FRAME_QUALITIES.length] ?? 0}`,
  );
}

export const getSkillIconPath = (skillCode: number): string => {
  const { iconName } = SkillBaseLO.get(skillCode) ?? {};
  return iconName ? ResPathUtils.getShuzhiPath(`skill/${iconName}`) : '';
};

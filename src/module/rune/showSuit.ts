import { getNextIncompleteSuit, type RuneType, suitProgressOf } from '#config/growth/gear/runes';
import { RuneLO, type RuneSuitLO } from '#config/tables/magical';
import { SkillBaseLO } from '#config/tables/skill';
import type { BaseView } from '#core/view/BaseView';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/** Returns the skill that a suit gives. */
export const getSuitSkill = (suit: RuneSuitLO | undefined): SkillBaseLO | undefined =>
  SkillBaseLO.get(Json.parseOnce(suit?.skill)?.[0] ?? 0);

/**
 * Shows the progress of the next incomplete suit of a colour, and the level of the suit that is already active. Returns
 * the skill of the incomplete suit.
 */
export function showSuit<D>(view: BaseView<D>, codes: readonly number[], type: RuneType): SkillBaseLO | undefined {
  const { suit, num = 0, requiredNum = 0 } = getNextIncompleteSuit(codes, type) ?? {};
  const skill = getSuitSkill(suit);
  const activeSuit = suitProgressOf(codes, type).findLast((progress) => progress.num >= progress.requiredNum);
  const countedRunes = codes
    .flatMap((code) => RuneLO.get(code) ?? [])
    .filter((rune) => rune.type === type && rune.level >= (suit?.level ?? 0));
  view.label('suitName').string = skill?.name ?? '';
  view.label('suitNum').string = `${num}/${requiredNum}`;
  view.label('suitActive').string = activeSuit ? `${HERO_RUNE_LEVEL[activeSuit.suit.level]}级生效` : '';
  for (let i = 0; i < 4; i++) {
    const rune = countedRunes[i];
    view.sprite(`suit${i}`).replace(rune ? ResPathUtils.getShuzhiPath(rune.icon) : 'rune/ui/fuwen_missing');
  }
  return skill;
}

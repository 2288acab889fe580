import { TEXT_COLORS } from '#component/kit/basics';
import { HeroEquipUtils, SUIT_SIZE } from '#config/growth/gear/HeroEquipUtils';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { Json } from '#extension/collection/Json';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import type { LevelBonusList } from '../common/levelMaster/CommonLevelMasterPanel';

export interface SuitProgress {
  /** Number of pieces that count for the suit, and number of all pieces, such as "2/4". */
  readonly count: string;
  /** Bonuses of the suit as rich text, each with the number of pieces that it needs. */
  readonly bonuses: string;
}

/** Returns the bonuses of a complete suit for each rank, with the level at which the rank begins. */
export function getSuitBonusesBySection(pieces: readonly Equip[]): LevelBonusList {
  const levels = HeroEquipUtils.suitSections.map((section) => {
    const missing = SUIT_SIZE - HeroEquipUtils.getHeroSuitNum(pieces, section);
    return {
      level: HeroEquipUtils.getSectionMaxLevel(pieces[0]?.code ?? 0, section - 1),
      attrs: HeroEquipUtils.getSuitRows(section).flatMap(({ attr }) => Json.parseOnce(attr) ?? []),
      lockTip: missing > 0 ? `还差${missing}件` : undefined,
    };
  });
  return { title: '套装属性', tip: '四件装备都在这一级进阶后生效', levels };
}

/**
 * Returns the progress of the suit in a rank, or in the next rank if this one has no suit. Only pieces that have
 * reached the rank count.
 */
export function suitProgressOf(pieces: readonly Equip[], sectionLevel = 0): SuitProgress | undefined {
  const section = HeroEquipUtils.checkHaveSuit(sectionLevel) ? sectionLevel : sectionLevel + 1;
  if (!HeroEquipUtils.checkHaveSuit(section)) return undefined;
  const count = HeroEquipUtils.getHeroSuitNum(pieces, section);
  const bonuses = HeroEquipUtils.getSuitRows(section).map(({ num, attr }) => {
    const gains = (Json.parseOnce(attr) ?? []).map(([type, value]) => GeneralConfig.getAttrBonusStr(type, value));
    return RichTextUtils.getColored(
      `${num}件　${gains.join('　')}`,
      count >= num ? TEXT_COLORS.stress : TEXT_COLORS.soft,
    );
  });
  return { count: `${count}/${SUIT_SIZE}`, bonuses: bonuses.join('\n') };
}

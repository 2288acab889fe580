import type { AttrList } from '#config/tables/attribute';
import type { HeroArtifactLO } from '#config/tables/toy';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { ATTR_CONFIG } from '#define/Attribute';
import { Json } from '#extension/collection/Json';

/** One row in the description of a toy: an attribute, or a text from the toy's table row. */
export interface ToyAttribute {
  readonly lbName: string;
  readonly lbCurNUm: string;
  /** The value with the next star. */
  readonly lbupNUm?: string;
  /** Picture of the attribute, which is only shown in rows with a dark background. */
  readonly icon?: string;
  /** Colour of the text, such as "#F2E07D". */
  readonly lbColor?: string;
  readonly unShowArrow?: boolean;
  readonly showBg?: boolean;
}

const formatValue = (type: number, value = 0): string => GeneralConfig.getAttrValueStr(type, value, 0);
const attributeNameOf = (type: number): string => ATTR_CONFIG[type]?.name || '无配置';

export const createAttributeRows = (attrs: AttrList): ToyAttribute[] =>
  attrs.map(([type, value]) => ({
    lbName: attributeNameOf(type),
    lbCurNUm: formatValue(type, value),
    icon: GeneralConfig.getAttrIcon(type),
  }));

/** Returns the attributes that a column of the toy table contains. */
export const attrsOf = (column: HeroArtifactLO['baseAttr']): AttrList => Json.parseOnce(column) ?? [];
export const skillsOf = ({ exSkill }: Pick<HeroArtifactLO, 'exSkill'>): readonly number[] =>
  Json.parseOnce(exSkill) ?? [];
export const tableTextsOf = ({ exSkillDesc }: Pick<HeroArtifactLO, 'exSkillDesc'>): ToyAttribute[] =>
  (Json.parseOnce(exSkillDesc) ?? []).map(([lbName, lbCurNUm]) => ({ lbName, lbCurNUm }));

/**
 * Returns a row for each attribute, with its values before and after the next star. If `after` is undefined, the rows
 * only contain the current values.
 */
export function createAttributeChangeRows(before: AttrList, after: AttrList | undefined): ToyAttribute[] {
  const oldValues = new Map(before);
  return (after ?? before).map(([type, value], i) => ({
    lbName: attributeNameOf(type),
    lbCurNUm: formatValue(type, oldValues.get(type)),
    ...(after ? { lbupNUm: formatValue(type, value) } : { unShowArrow: true }),
    showBg: i % 2 === 0,
  }));
}

/**
 * Returns the first skill that the next star changes, as it is before and after the star. Returns null if there is no
 * such skill, or if the toy has texts in its table row instead.
 */
export function findChangedSkill(
  row: HeroArtifactLO,
  next: HeroArtifactLO,
): readonly [before: number, after: number] | null {
  if (tableTextsOf(row).length) return null;
  const after = skillsOf(next);
  const changedIndex = skillsOf(row).findIndex((id, i) => id !== after[i]);
  const [from, to] = [skillsOf(row)[changedIndex], after[changedIndex]];
  return from && to ? [from, to] : null;
}

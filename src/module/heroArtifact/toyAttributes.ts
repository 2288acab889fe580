import type { AttrList } from '#config/tables/attribute';
import type { HeroArtifactLO } from '#config/tables/toy';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { ATTR_CONFIG } from '#define/Attribute';
import { Json } from '#extension/collection/Json';

/** One line about a toy: an attribute, or words of its table. */
export interface ToyAttribute {
  readonly lbName: string;
  readonly lbCurNUm: string;
  /** The value with the next star. */
  readonly lbupNUm?: string;
  /** Only rows on dark ground have room for it. */
  readonly icon?: string;
  /** Such as "#F2E07D". */
  readonly lbColor?: string;
  readonly unShowArrow?: boolean;
  readonly showBg?: boolean;
}

const written = (type: number, value = 0): string => GeneralConfig.getAttrValueStr(type, value, 0);
const nameOf = (type: number): string => ATTR_CONFIG[type]?.name || '无配置';

export const attributeRows = (attrs: AttrList): ToyAttribute[] =>
  attrs.map(([type, value]) => ({
    lbName: nameOf(type),
    lbCurNUm: written(type, value),
    icon: GeneralConfig.getAttrIcon(type),
  }));

/** The attributes in a column of the table. */
export const attrsOf = (column: HeroArtifactLO['baseAttr']): AttrList => Json.parseOnce(column) ?? [];
export const skillsOf = ({ exSkill }: Pick<HeroArtifactLO, 'exSkill'>): readonly number[] =>
  Json.parseOnce(exSkill) ?? [];
export const wordsOf = ({ exSkillDesc }: Pick<HeroArtifactLO, 'exSkillDesc'>): ToyAttribute[] =>
  (Json.parseOnce(exSkillDesc) ?? []).map(([lbName, lbCurNUm]) => ({ lbName, lbCurNUm }));

/** What a list of attributes becomes with the next star; without a next one only what it is. */
export function changeRows(before: AttrList, after: AttrList | undefined): ToyAttribute[] {
  const old = new Map(before);
  return (after ?? before).map(([type, value], i) => ({
    lbName: nameOf(type),
    lbCurNUm: written(type, old.get(type)),
    ...(after ? { lbupNUm: written(type, value) } : { unShowArrow: true }),
    showBg: i % 2 === 0,
  }));
}

/** The skills at the first place where a star changes one. Words in the table stand for the skills. */
export function changedSkill(
  row: HeroArtifactLO,
  next: HeroArtifactLO,
): readonly [before: number, after: number] | null {
  if (wordsOf(row).length) return null;
  const after = skillsOf(next);
  const place = skillsOf(row).findIndex((id, i) => id !== after[i]);
  const [from, to] = [skillsOf(row)[place], after[place]];
  return from && to ? [from, to] : null;
}

import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { EntityRecord } from '#config/schema/entities';
import { MagicalLO } from '#config/tables/magical';
import { SkillBaseLO } from '#config/tables/skill';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { MagicalModule } from '../gear/MagicalModule';

/** Converts a relic to the data that item cells display. */
export const entityRecordOf = (magical: Magical, num?: number): EntityRecord => ({
  type: Entity.EEntityTypeMagical,
  code: magical.code ?? 0,
  uuid: magical.uuid,
  originData: magical,
  num,
});

export const magicalRowOf = ({ code = 0 }: Magical): MagicalLO | undefined => MagicalLO.get(code);

/** Attribute of a relic, or a skill if `skillId` is set. */
export interface MagicalAttr {
  readonly skillId?: number;
  readonly type?: number;
  readonly value?: number;
  /** Text before the value, such as "+". */
  readonly valuePrefix?: string;
}

/** Attributes that a relic has at its level. */
export const getBasicAttrs = ({ code = 0, level = 1 }: Magical): MagicalAttr[] =>
  (Json.parseOnce(MagicalUtil.getMagicalLevelCfg(code, level)?.attr) ?? []).map(([type, value]) => ({ type, value }));

/** Attributes that a star position gives when it has `level` stars. Empty without stars. */
export function getStarAttrs(id = 0, level = 0): MagicalAttr[] {
  const row = MagicalUtil.getMagicalAttrUpStarCfg(id, level);
  if (row?.skill) return [{ skillId: row.skill }];
  return (Json.parseOnce(row?.attr) ?? []).map(([type, value]) => ({ type, value, valuePrefix: '+' }));
}

export const nameOfAttr = ({ skillId, type = 0 }: MagicalAttr): string =>
  skillId ? (SkillBaseLO.get(skillId)?.name ?? '') : GeneralConfig.getAttrName(type);

/** Formats the value of an attribute. Adds 唯一 to attributes that count only once for the whole team. */
export function valueOfAttr({ type = 0, value, valuePrefix = '' }: MagicalAttr): string {
  return (
    valuePrefix + GeneralConfig.getAttrShortStr(type, value) + (GeneralConfig.isWholeAttrType(type) ? '（唯一）' : '')
  );
}

/** A relic that can be spent on a level-up or a star. */
export interface UpgradeMaterial {
  /** The relic. Its `num` is the number of pieces that can be chosen. */
  readonly magicalInfo: Magical;
  readonly locked: boolean;
  /**
   * Whether the material has a higher quality than the upgraded relic. Precious materials are never chosen
   * automatically.
   */
  readonly isPrecious: boolean;
}

/** Returns all relics except the upgraded one, the least valuable first and locked ones last. */
export function upgradeMaterialsFor(target: Magical): UpgradeMaterial[] {
  const colorOf = (magical: Magical) => magicalRowOf(magical)?.color ?? 0;
  const materialExpOf = (magical: Magical) => magicalRowOf(magical)?.exp ?? 0;
  return MagicalModule.Ins.store.all
    .map((magical) => (magical.uuid === target.uuid ? { ...magical, num: (magical.num ?? 1) - 1 } : magical))
    .filter(({ num = 1 }) => num > 0)
    .map((magicalInfo) => ({
      magicalInfo,
      locked: !MagicalModule.Ins.isUsableAsMaterial(magicalInfo),
      isPrecious: colorOf(magicalInfo) > colorOf(target),
    }))
    .sort(
      (a, b) =>
        Number(a.locked) - Number(b.locked) ||
        materialExpOf(a.magicalInfo) - materialExpOf(b.magicalInfo) ||
        (a.magicalInfo.code ?? 0) - (b.magicalInfo.code ?? 0),
    );
}

/** Message for a locked relic: a hero wears it, or materials were spent on it. */
export const LOCKED_TIP = '有主或培养过的神器，谁也不能吃';

import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, Text, textOf } from '../schema/Column';
import { pictureIn, rowOf, rowsOf } from '../schema/names';
import { listTable, table } from '../schema/table';
import { Attrs } from './attribute';
import { SkillBaseLO } from './skill';

export class MagicalLO extends table(
  { key: 'code', entity: Entity.EEntityTypeMagical },
  { code: Int, name: Text, desc: Text, icon: pictureIn('shuzhi'), color: Int, starPoint: Int },
) {}

export class MagicalUpgradeLO extends listTable({ code: rowOf(() => MagicalLO), level: Int, exp: Int, attr: Attrs }) {}

/** Star steps of a position; a position without a row for a level is at its top. */
export class MagicalUpstarLO extends listTable({
  pos: Int,
  level: Int,
  /** Magical items that the step consumes. */
  entityCost: Int,
}) {}

/** What an attribute entry gives at a level: a skill, or the attribute list when `skill` is 0. */
export class MagicalPositionAttrLO extends listTable({
  id: Int,
  level: Int,
  skill: rowOf(() => SkillBaseLO),
  attr: Attrs,
}) {}

export class MagicalPoolLO extends table({ key: 'id' }, { id: Int }) {}

export class RuneLO extends table(
  { key: 'code', entity: Entity.EEntityTypeRune },
  { code: Int, name: Text, icon: pictureIn('shuzhi'), level: Int, attr: Attrs, type: Int },
) {}

export class RuneSuitLO extends listTable({
  level: Int,
  /** [rune type, how many of it] pairs. */
  suit: textOf<readonly (readonly [type: number, num: number])[]>(),
  skill: textOf(rowsOf(() => SkillBaseLO)),
}) {}

/** A slot is open once the campaign has gone beyond stage `condition`. */
export class RuneUnlockLO extends table({ key: 'pos' }, { pos: Int, condition: Int }) {}

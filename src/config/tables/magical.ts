import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, Text, textOf } from '../schema/Column';
import { Codes, Entities } from '../schema/forms';
import { pictureIn, rowOf, rowsOf } from '../schema/names';
import { listTable, table } from '../schema/table';
import { Attrs } from './attribute';
import { SkillBaseLO } from './skill';

export class MagicalLO extends table(
  { key: 'code', entity: Entity.EEntityTypeMagical },
  {
    code: Int,
    name: Text,
    desc: Text,
    icon: pictureIn('shuzhi'),
    color: Int,
    starPoint: Int,
    /** What it is worth to another one that eats it. */
    exp: Int,
    /** The attribute (`MagicalPositionAttrLO`) of each star position. */
    positions: Codes,
  },
) {}

export class MagicalUpgradeLO extends listTable({
  code: rowOf(() => MagicalLO),
  level: Int,
  /** Leads out of the level; 0 at the top. */
  exp: Int,
  attr: Attrs,
}) {}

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

/** What an entry can be: an attribute between two values, or a skill. Items that engrave name theirs. */
export class MagicalPoolLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** The least quality that finds it by chance; 0 for what only comes by engraving. */
    color: Int,
    type: Int,
    min: Int,
    max: Int,
    skill: rowOf(() => SkillBaseLO),
  },
) {}

export class RuneLO extends table(
  { key: 'code', entity: Entity.EEntityTypeRune },
  {
    code: Int,
    name: Text,
    icon: pictureIn('shuzhi'),
    level: Int,
    attr: Attrs,
    type: Int,
    /** What becomes of it when it is taken apart. */
    remains: Entities,
  },
) {}

export class RuneSuitLO extends listTable({
  level: Int,
  /** [rune type, how many of it] pairs. Better runes count, too. */
  suit: textOf<readonly (readonly [type: number, num: number])[]>(),
  skill: textOf(rowsOf(() => SkillBaseLO)),
}) {}

/** A slot is open once the campaign has gone beyond stage `condition`. */
export class RuneUnlockLO extends table({ key: 'pos' }, { pos: Int, condition: Int }) {}

import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, jsonText, Text } from '../schema/Column';
import { Codes, Entities } from '../schema/columnTypes';
import { pictureIn, rowNamesOf, rowRef } from '../schema/references';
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
    /** Experience that another relic gains by consuming this one. */
    exp: Int,
    /** For each star position, the id of its effect (`MagicalPositionAttrLO`). */
    positions: Codes,
  },
) {}

export class MagicalUpgradeLO extends listTable({
  code: rowRef(() => MagicalLO),
  level: Int,
  /** Experience needed for the next level; 0 at the maximum level. */
  exp: Int,
  attr: Attrs,
}) {}

/** Cost of raising a star position of a relic. If there is no row for a level, the position is at its maximum. */
export class MagicalUpstarLO extends listTable({
  pos: Int,
  level: Int,
  /** Number of relics that the upgrade consumes. */
  entityCost: Int,
}) {}

/** Effect of a relic's star position at a level: a skill, or the attributes in `attr` if `skill` is 0. */
export class MagicalPositionAttrLO extends listTable({
  id: Int,
  level: Int,
  skill: rowRef(() => SkillBaseLO),
  attr: Attrs,
}) {}

/**
 * Random attributes and skills of relics. The value of an attribute is between `min` and `max`. Items that engrave
 * relics refer to these rows, too.
 */
export class MagicalPoolLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Minimum quality of a relic that can get this attribute or skill by chance; 0 if it can only be engraved. */
    color: Int,
    type: Int,
    min: Int,
    max: Int,
    skill: rowRef(() => SkillBaseLO),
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
    /** Items that the player gets for dismantling the rune. */
    remains: Entities,
  },
) {}

export class RuneSuitLO extends listTable({
  level: Int,
  /** Runes that the suit requires, as [rune type, number of runes] pairs. Runes of a higher level count, too. */
  suit: jsonText<readonly (readonly [type: number, num: number])[]>(),
  skill: jsonText(rowNamesOf(() => SkillBaseLO)),
}) {}

/** Rune slots. A slot opens when the player has passed the campaign stage `condition`. */
export class RuneUnlockLO extends table({ key: 'pos' }, { pos: Int, condition: Int }) {}

import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, json, listOf, Text } from '../schema/Column';
import { Entities } from '../schema/columnTypes';
import { Attr } from '../schema/pairs';
import { pictureIn, rowRef } from '../schema/references';
import { listTable, table } from '../schema/table';
import { Attrs } from './attribute';

export class EquipLO extends table({ key: 'code', entity: Entity.EEntityTypeEquip }, { code: Int }) {}

/** Attributes that a hero gets for wearing `num` pieces of equipment that have reached the rank `section`. */
export class EquipSuitLO extends table({ key: 'id' }, { id: Int, section: Int, num: Int, attr: Attrs }) {}

export class EquipUpgradeCostsLO extends listTable({
  code: rowRef(() => EquipLO),
  level: Int,
  costs: Entities,
  attr: Attrs,
}) {}

export class EquipUpsectionCostsLO extends listTable({
  code: rowRef(() => EquipLO),
  /** Rank that the upgrade leads to. */
  level: Int,
  costs: Entities,
  /** Maximum level of the piece before this upgrade. */
  equipLevel: Int,
  name: Text,
  desc: Text,
  icon: pictureIn('shuzhi'),
  color: Int,
}) {}

export class GemLO extends table({ key: 'code' }, { code: Int }) {}
export class GemResonanceLO extends table({ key: 'level' }, { level: Int, attr: listOf(Attr) }) {}

type NumberLists = readonly (readonly number[])[];

export class GemUpGradeCostsLO extends listTable({
  code: rowRef(() => GemLO),
  level: Int,
  costs: json<NumberLists>(),
  attr: json<NumberLists>(),
  unlockCondition: json<readonly number[]>(),
}) {}

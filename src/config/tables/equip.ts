import { Int, json, listOf, Text } from '../schema/Column';
import { Attrs, Entities } from '../schema/forms';
import { Attr } from '../schema/pairs';
import { listTable, table } from '../schema/table';

export class EquipLO extends table({ key: 'code' }, { code: Int }) {}

/** What wearing `num` pieces of a section gives. */
export class EquipSuitLO extends table({ key: 'id' }, { id: Int, section: Int, num: Int, attr: Attrs }) {}

export class EquipUpgradeCostsLO extends listTable({ code: Int, level: Int, costs: Entities, attr: Attrs }) {}

export class EquipUpsectionCostsLO extends listTable({
  code: Int,
  /** The section that the row leads to. */
  level: Int,
  costs: Entities,
  /** The level at which the section below ends. */
  equipLevel: Int,
  name: Text,
  desc: Text,
  icon: Text,
  color: Int,
}) {}

export class GemLO extends table({ key: 'code' }, { code: Int }) {}
export class GemResonanceLO extends table({ key: 'level' }, { level: Int, attr: listOf(Attr) }) {}

type Numbers = readonly (readonly number[])[];

export class GemUpGradeCostsLO extends listTable({
  code: Int,
  level: Int,
  costs: json<Numbers>(),
  attr: json<Numbers>(),
  unlockCondition: json<readonly number[]>(),
}) {}

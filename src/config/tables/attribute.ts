/*
 * Declares the attribute table and a text column whose lists refer to its rows.
 */
import type { EAttrType_Battle_Enum } from '#proxy/BattleProto';
import { Int, jsonText, Text } from '../schema/Column';
import { rowName } from '../schema/references';
import { table } from '../schema/table';

export class AttributeDescLO extends table(
  { key: 'type' },
  { type: Int, shortDesc: Text, desc: Text, isShow: Int, priority: Int, showOffset: Int },
) {}

/**
 * For reference checks, [[3, 50]] names the row `AttributeDescLO 3`. Unlike in `rowNamesOf`, type
 * 0 is not left out.
 */
export type AttrList = readonly (readonly [attr: EAttrType_Battle_Enum, value: number])[];
/** JSON text with a list of [attribute type, value] pairs. */
export const Attrs = jsonText((attrs: AttrList) => attrs.map(([attr]) => rowName(AttributeDescLO, attr)));

import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { GeneralConfig } from '../utils/GeneralConfig';
import { openTip } from './openTip';

/** Attribute types with their stored values: a list of pairs, or a dictionary. */
export type Attributes = Iterable<readonly [type: number, value: number]>;

export interface AttributeChange {
  icon: string;
  name: string;
  /** Change with its sign, like "+12%". */
  value: string;
  isLoss: boolean;
}

export interface AttributeChangeList {
  readonly changes: readonly AttributeChange[];
  /** Area on whose lower edge the list stands, in world coordinates. */
  readonly area: Rect;
  readonly columns: number;
}

/** Shows which attributes of a hero or the leader an upgrade or new equipment has changed. */
@RefClass
export class PopAttrMgr {
  static get Ins(): PopAttrMgr {
    return singleton(PopAttrMgr);
  }

  show(before: Attributes, after: Attributes, area: Rect, columns = 2): void {
    const changeList: AttributeChangeList = { changes: findAttributeChanges(before, after), area, columns };
    if (changeList.changes.length > 0) openTip('PopAttrView', UILayerType.PopTip, changeList);
  }
}

/** Adds up the values of each type, since several sources may give the same attribute. */
function sumByType(attributes: Attributes): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [type, value] of attributes) sums.set(type, (sums.get(type) ?? 0) + value);
  return sums;
}

/**
 * Returns the changes between two sets of attributes. It compares the rounded values that the player sees, so that the
 * changes match the numbers on the screen.
 */
export function findAttributeChanges(before: Attributes, after: Attributes): AttributeChange[] {
  const [oldValues, newValues] = [sumByType(before), sumByType(after)];
  const changes: AttributeChange[] = [];
  for (const type of new Set([...newValues.keys(), ...oldValues.keys()])) {
    const displayedChange =
      GeneralConfig.getAttrValue(type, newValues.get(type)) - GeneralConfig.getAttrValue(type, oldValues.get(type));
    const change = Math.round(displayedChange * 100) / 100;
    if (change === 0) continue;
    changes.push({
      icon: GeneralConfig.getAttrIcon(type),
      name: GeneralConfig.getAttrName(type),
      value: `${change > 0 ? '+' : ''}${change}${GeneralConfig.getAttrSuffix(type)}`,
      isLoss: change < 0,
    });
  }
  return changes;
}

/*
 * Compares a star position before and after its next star: the attribute's name, its value now and
 * its value one star later. Setting `data` derives every text anew from the cost and attribute
 * lookups, so nothing carries over from the position shown before.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { MagicalPosition_GameDef_S2C as Position } from '#proxy/GameDefProto';
import { nameOfAttr, valueOfAttr } from '../magicalData';
import { starAttrOf, starCostOf } from './starUpgrades';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalUpStarAttrItem: MagicalUpStarAttrItem;
  }
}

/** Attribute of a star position: its current value, and its value after the next star. */
@RefClass
export class MagicalUpStarAttrItem extends BaseComponent {
  lb_now: Label | null = null;
  lb_next: Label | null = null;
  lb_attr: Label | null = null;
  arrow: Node | null = null;

  set data(position: Position) {
    const { lb_now: currentLabel, lb_next: nextLabel, lb_attr: name, arrow } = this;
    if (!currentLabel || !nextLabel || !name || !arrow) return;
    const { level = 0, id } = position;
    const hasNext = starCostOf(position) > 0;
    // A cost of 0 means that the position is at its maximum, so no next attribute is looked up.
    const [currentAttr, nextAttr] = [starAttrOf(position), hasNext ? starAttrOf({ id, level: level + 1 }) : undefined];
    // Before the first star there is no current attribute, so the name comes from the next one.
    const shownAttr = currentAttr ?? nextAttr;
    // An attribute with a skill shows its star count instead of a value: level 2 gives "2星" now
    // and "3星" next.
    const valueText = (attr: typeof shownAttr, stars: number) =>
      attr?.skillId ? `${stars}星` : attr ? valueOfAttr(attr) : '无';
    name.string = shownAttr ? nameOfAttr(shownAttr) : '';
    currentLabel.string = valueText(currentAttr, level);
    nextLabel.string = hasNext ? valueText(nextAttr, level + 1) : '已满星';
    arrow.active = hasNext;
  }
}

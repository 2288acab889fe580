/*
 * Draws a star position as a badge with its ring, star count, attribute name and marks. The page
 * decides which position is selected or blocked and puts that into the entry. The badge only
 * displays it and reports taps through `onClickItem`, after which the page supplies new entries.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MagicalPosition_GameDef_S2C as Position } from '#proxy/GameDefProto';
import { nameOfAttr } from '../magicalData';
import { starAttrOf } from './starUpgrades';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalUpStarSubViewAttrItem: MagicalUpStarSubViewAttrItem;
  }
}

export interface StarPositionEntry {
  /**
   * Passed back to `onClickItem`, and used with the level to look up the config of the next star.
   */
  readonly pos: number;
  readonly info: Position;
  /** Whether the position has a star. */
  readonly actived: boolean;
  readonly selected: boolean;
  /** Whether other positions have to get a star first. */
  readonly isBlocked: boolean;
  readonly onClickItem: (pos: number) => void;
}

/** One of the positions at which a relic gets stars. */
@RefClass
export class MagicalUpStarSubViewAttrItem extends BaseItemRenderComponent<StarPositionEntry | null> {
  ring: GameSprite | null = null;
  activeLine: Node | null = null;
  selection: Node | null = null;
  lock: Node | null = null;
  canRise: GameSpine | null = null;
  lb_name: Label | null = null;
  lb_stars: Label | null = null;

  override dataChanged(): void {
    const { data, ring, activeLine, selection, lock, canRise, lb_name: name, lb_stars: stars } = this;
    if (!data || !ring || !activeLine || !selection || !lock || !canRise || !name || !stars) return;
    const { pos, info, actived, selected, isBlocked } = data;
    const { level = 0, isShow } = info;
    // The attribute is named only if the position is marked as shown. Otherwise, or if it has no
    // attribute yet, the text for "no trait" appears.
    const attr = isShow ? starAttrOf(info) : undefined;
    ring.source = `magical/ui/auto/shenqi_img_quan${actived ? 1 : 2}`;
    activeLine.active = actived;
    selection.active = selected;
    lock.active = isBlocked;
    // The effect needs a config for the next level: at level 3 it asks for level 4, and without
    // that the position cannot rise any more.
    canRise.node.active = selected && !isBlocked && MagicalUtil.getMagicalUpStarPosCfg(pos, level + 1) !== undefined;
    name.string = attr ? nameOfAttr(attr) : '无特性';
    stars.string = `${level}`;
  }

  override onTouch(): void {
    this.data?.onClickItem(this.data.pos);
  }
}

import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { designHeight } from '#engine/frame/designSize';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { Way } from '../../entity/BaseEntityDataLoader';
import { BOARD, GROUND, OVERHANG, SIGN } from './signpostSizes';
import './WayItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Signpost: Signpost;
  }
}

/** On the lowest screen there is room for so many boards, or for one less and somebody who reads them with his nose. */
const ROOM = 5;
/** Boards come up from behind his hill. Without him they may swing down to here. */
const HILL = 148;
const FOOT = 36;

/** The ways that lead to a thing. */
@RefClass
export class Signpost extends BaseComponent {
  list_ways: ScrollerListComponent | null = null;
  reader: Node | null = null;

  set ways(ways: readonly Way[]) {
    this.list_ways!.dataProvider = [...ways];
  }

  /** `taken` is what else the window shows, in boards. Where room is short the reader leaves first. */
  fit(taken: number): void {
    const { length } = this.list_ways!.dataProvider;
    const room = ROOM + Math.floor((engine.viewport.height - designHeight) / BOARD) - taken;
    const isLong = length > room;
    // He makes room for boards, but not for one of many that have to be scrolled anyway.
    const hasReader = length < room || (isLong && room >= ROOM);
    const ground = hasReader ? GROUND.full : GROUND.empty;
    // Where more follow, the last one is cut.
    const boards = Math.min(length, hasReader ? room - 1 : Math.max(3, room) - (isLong ? 0.4 : 0));
    this.reader!.active = hasReader;
    this.list_ways!.getComponent(Widget)!.bottom = (hasReader ? HILL : isLong ? ground : FOOT) - OVERHANG;
    this.node.height = SIGN + boards * BOARD + ground - OVERHANG;
  }
}

import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { EntitySource } from '../../entity/BaseEntityDataLoader';
import { BOARD_HEIGHT, GROUND_HEIGHT, GROUND_OVERHANG, SIGN_HEIGHT } from './signpostSizes';
import './WayItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Signpost: Signpost;
  }
}

/**
 * Maximum number of the signpost's boards on the smallest screen. The picture of a reading dog takes the space of one
 * board.
 */
const MAX_BOARDS = 5;
/** Distance from the lower end of the board list to the window's lower edge while the reading dog is shown. */
const LIST_BOTTOM_WITH_DOG = 148;
/** Distance from the lower end of the board list to the window's lower edge without the reading dog. */
const LIST_BOTTOM = 36;

/** Signpost whose boards are the sources of an item. */
@RefClass
export class Signpost extends BaseComponent {
  list_ways: ScrollerListComponent | null = null;
  reader: Node | null = null;

  set ways(ways: readonly EntitySource[]) {
    this.list_ways!.dataProvider = [...ways];
  }

  /** Sets the height of the signpost. `otherBoards`: height of the window's other parts, measured in boards. */
  updateHeight(otherBoards: number): void {
    const { length } = this.list_ways!.dataProvider;
    const availableBoards = MAX_BOARDS + Math.floor(engine.extraHeight / BOARD_HEIGHT) - otherBoards;
    const isScrolling = length > availableBoards;
    // The reading dog takes the space of one board. It is shown if that space is free, or if the list has to scroll
    // anyway and there is space for `MAX_BOARDS` boards.
    const hasReader = length < availableBoards || (isScrolling && availableBoards >= MAX_BOARDS);
    const groundHeight = hasReader ? GROUND_HEIGHT.full : GROUND_HEIGHT.empty;
    // If the list can be scrolled, its last visible board is cut off. This shows that more boards follow.
    const visibleBoards = Math.min(
      length,
      hasReader ? availableBoards - 1 : Math.max(3, availableBoards) - (isScrolling ? 0.4 : 0),
    );
    this.reader!.active = hasReader;
    this.list_ways!.getComponent(Widget)!.bottom =
      (hasReader ? LIST_BOTTOM_WITH_DOG : isScrolling ? groundHeight : LIST_BOTTOM) - GROUND_OVERHANG;
    this.node.height = SIGN_HEIGHT + visibleBoards * BOARD_HEIGHT + groundHeight - GROUND_OVERHANG;
  }
}

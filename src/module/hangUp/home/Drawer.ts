import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { DESIGN_HEIGHT } from '#engine/frame/designSize';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { COLUMN_TOP } from './columnTop';

/** Height in pixels of a button without a countdown, and of the handle. */
const BUTTON_HEIGHT = 100;
/** Height in pixels of the pot and everything below it. */
const BOTTOM_HEIGHT = 375;

/**
 * A column of hub buttons beside the fight. Buttons above the handle are always visible; those below it are only
 * visible while the drawer is open. If the lower buttons need more space, they scroll between the handle and the pot.
 */
export class Drawer {
  /** Distance of each button from the top of the column, by the button's name. */
  private readonly buttonTops = new Map<string, number>();
  /** Distance of the next new button from the top of the column. */
  private nextTop = 0;

  constructor(
    private readonly view: ScrollView,
    private readonly handle: Node,
    /** Height of the space above the fight on the shortest supported screen, in pixels. */
    private readonly heightAboveFight: number,
  ) {
    view.node.on(ScrollEvent.Scrolling, this.positionButtons, this);
  }

  private get cacheKey(): string {
    return `HomeDrawer_${this.handle.name}`;
  }

  /** Whether the drawer is open. The device remembers it. */
  private get isDrawerOpen(): boolean {
    return UserCacheMgr.Ins.getData<boolean>(this.cacheKey) === true;
  }

  toggle(): void {
    UserCacheMgr.Ins.saveBaseTypeData(this.cacheKey, !this.isDrawerOpen);
  }

  /**
   * Arranges the buttons. While the player is watching, existing buttons keep their positions, because the player may
   * be about to tap one. New buttons are added below them.
   */
  updateButtons(buttons: readonly Node[], isWatched: boolean): void {
    const { view, handle, buttonTops, handleTop, isDrawerOpen } = this;
    if (!isWatched) {
      buttonTops.clear();
      this.nextTop = 0;
    }
    for (const button of buttons) {
      const { name, height } = button;
      let top = buttonTops.get(name);
      if (top === undefined) {
        top = this.nextTop + height > handleTop ? Math.max(this.nextTop, handleTop + BUTTON_HEIGHT) : this.nextTop;
        buttonTops.set(name, top);
        this.nextTop = top + height;
      }
      button.active = top < handleTop || isDrawerOpen;
    }
    handle.active = buttons.some(({ name }) => buttonTops.get(name)! > handleTop);
    handle.find('arrow')!.scaleY = isDrawerOpen ? 1 : -1;
    view.content!.height = this.nextTop;
    view.node.height = (engine.safeHeight - COLUMN_TOP - BOTTOM_HEIGHT) / view.node.scale;
    // Enables the scroll view only if the buttons need it. An enabled scroll view catches all taps, but taps between
    // the buttons are meant for the fight.
    view.enabled = isDrawerOpen && this.nextTop > view.node.height;
    if (!view.enabled) view.scrollToTop();
    this.positionButtons();
  }

  /** Positions the buttons after scrolling. Those above the handle stay in place, like the handle itself. */
  private positionButtons(): void {
    const { view, handle, buttonTops, handleTop } = this;
    const scrolledBy = view.getScrollOffset().y;
    handle.y = -scrolledBy - handleTop - BUTTON_HEIGHT / 2;
    for (const group of view.content!.children) {
      for (const button of group.children) {
        const top = buttonTops.get(button.name);
        if (top === undefined) continue;
        const { height } = button;
        const isFixed = top < handleTop;
        const from = isFixed ? top + scrolledBy : Math.max(top, scrolledBy + handleTop + BUTTON_HEIGHT);
        const to = isFixed ? from + height : Math.min(top + height, scrolledBy + view.node.height);
        button.renderable = to > from;
        button.scale = (to - from) / height;
        button.y = -(from + to) / 2 - group.y;
      }
    }
  }

  /**
   * Distance of the handle from the top of the column. It is greater on taller screens, because the fight is lower
   * there.
   */
  private get handleTop(): number {
    return (this.heightAboveFight + engine.safeHeight - DESIGN_HEIGHT) / this.view.node.scale;
  }
}

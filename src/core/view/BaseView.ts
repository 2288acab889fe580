import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { BlockInput } from '#engine/input/BlockInput';
import { pointer } from '#engine/input/Pointer';
import { DOUBLE_TAP } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { type BtnEvents, BtnEventType, GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { TappableList } from '#extension/component/TappableList';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { View } from '#extension/view/View';
import type { NoticePlacement } from '../notice/NoticeDot';
import { NoticeMgr } from '../notice/NoticeMgr';

/** Seconds in which whoever still taps on a fight can't close what celebrates its end. */
const CELEBRATION_GRACE = 1;

/** A view that fills the screen. */
@RefClass
export class BaseView<D = unknown> extends View<D> {
  /** Has a big word to itself: news that would cover it waits until the view has closed. */
  readonly isCelebration: boolean = false;

  /** A main screen that needs all of the height: the main menu gives way to it. */
  readonly coversMenu: boolean = false;

  override get graceTime(): number {
    return this.isCelebration ? CELEBRATION_GRACE : super.graceTime;
  }

  /** Where news of the player's strength come, and leave the rest in sight. */
  get strengthPlate(): Node | null {
    return null;
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    if (isWindow && !root.getComponent(BlockInput)) root.addComponent(BlockInput);
  }

  /** Closes without the player's doing. A finger that was about to tap the view away doesn't hit what comes to light. */
  protected closeByItself(): void {
    this.close();
    pointer.ignoreTouches(engine.root, DOUBLE_TAP);
  }

  button(name: string): GameButton {
    return this.component(name, GameButton);
  }

  label(name: string): Label {
    return this.component(name, Label);
  }

  sprite(name: string): GameSprite {
    return this.component(name, GameSprite);
  }

  /** The handler is a method of this view, as for `listen`. */
  onTap(button: string, handler: (event: BtnEventType, args: BtnEvents[BtnEventType.OnTouchTap]) => unknown): void {
    this.listen(this.button(button), BtnEventType.OnTouchTap, handler);
  }

  /** The handler is a method of this view. It gets the entry of the tapped row, and its place in the list. */
  onRowTap<E>(list: string, handler: (entry: E, index: number) => unknown): void {
    const rows = this.component(list, TappableList);
    const tap = (_event: BtnEventType, index: number, entry: E) => handler.call(this, entry, index);
    rows.addItemTouchEvent(tap);
    this.addCleanup(() => rows.removeItemTouchEvent(tap));
  }

  /**
   * Keeps taps from the button until a request is over: `BagProxy.Ins.UsePropRequest(message, [], this.hold('useBtn'))`. `next` is
   * called after that, if the view still shows the same.
   */
  lockButton(button: string, next: OnEnd = () => {}): OnEnd {
    const release = this.button(button).lock();
    const goOn = this.whileShown(next);
    return (failure) => {
      release();
      goOn(failure);
    };
  }

  /** Keeps taps from the button until a request is over, and closes the view if the request succeeds. */
  closeAfter(button: string): OnEnd {
    return this.lockButton(button, (failure) => {
      if (failure === undefined) this.close();
    });
  }

  /** Keeps a red dot on the node while the id is lit. */
  showNotice(id: number, node: string | Node, placement?: NoticePlacement): void {
    const target = typeof node === 'string' ? this.getElm(node) : node;
    if (!target) return;
    this.addCleanup(NoticeMgr.Ins.addNoticeListener(id, target, placement));
  }
}

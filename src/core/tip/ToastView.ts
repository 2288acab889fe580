import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { ResBase } from '#extension/view/ResBase';
import { BasePopView } from './BasePopView';

/** A message on the screen. */
export class Toast<N> {
  readonly elements: ResBase;
  /** Final vertical position of the message. The message may still be moving there. */
  y = 0;

  constructor(
    /** Node that is moved when other messages appear. `body` inside it is animated. */
    readonly root: Node,
    public message: N,
  ) {
    this.elements = new ResBase(root);
  }

  /** Node inside `root` that pops up, rises and fades out. */
  get body(): Node {
    return this.elements.requireNode('ScaleRoot');
  }
}

/**
 * Shows messages that pop up, stay for a while, then rise and fade out. Each is a copy of the layout's node "MsgRoot".
 */
export abstract class ToastView<N, D = unknown> extends BasePopView<D> {
  /** Messages on the screen, the newest last. */
  protected readonly toasts: Toast<N>[] = [];
  private readonly pool: Toast<N>[] = [];

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = false;
  }

  override onClose(): void {
    for (const toast of [...this.toasts]) this.remove(toast);
  }

  /** Adds a message to the screen. The caller has to set its texts and pictures. */
  protected add(message: N, y: number): Toast<N> {
    const toast = this.pool.pop() ?? this.createToast(message);
    toast.message = message;
    toast.y = toast.root.y = y;
    toast.root.active = true;
    toast.root.siblingIndex = Number.POSITIVE_INFINITY;
    this.toasts.push(toast);
    return toast;
  }

  /** Starts the message's animation, or restarts it. `duration` and `delay` are in seconds. */
  protected play(toast: Toast<N>, duration: number, delay = 0): void {
    const { body } = toast;
    tweens.stopTweensOf(body);
    body.y = 0;
    body.scale = 1.4;
    body.opacity = 0;
    tween(body)
      .delay(delay)
      .set({ opacity: 255 })
      .to(0.1, { scale: 1 }, { easing: 'outCubic' })
      .delay(duration)
      .parallel(tween(body).to(0.6, { y: 46 }), tween(body).delay(0.4).to(0.2, { opacity: 0 }))
      .call(() => {
        this.remove(toast);
        if (this.toasts.length === 0) this.close();
      })
      .start();
  }

  protected move(toast: Toast<N>, distance: number): void {
    const { root } = toast;
    toast.y += distance;
    tweens.stopTweensOf(root);
    tween(root).to(0.12, { y: toast.y }, { easing: 'outQuad' }).start();
  }

  protected remove(toast: Toast<N>): void {
    tweens.stopTweensOf(toast.root);
    tweens.stopTweensOf(toast.body);
    toast.root.active = false;
    this.toasts.splice(this.toasts.indexOf(toast), 1);
    this.pool.push(toast);
  }

  private createToast(message: N): Toast<N> {
    const template = this.node('MsgRoot');
    const root = clone(template);
    template.parent!.addChild(root);
    return new Toast(root, message);
  }
}

/*
 * Writes the lines from `watchFrames` into a label, and lets touches through so that the game
 * stays playable meanwhile.
 */
import { BasePopView } from '#core/tip/BasePopView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { watchFrames } from '#extension/debug/watchFrames';

/** Shows performance figures over the running game. */
@RefClass
export class ProfilerView extends BasePopView {
  override readonly skinName = 'gm/prefabs/profilerview';

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = false;
  }

  override addEvents(): void {
    // Registers what `watchFrames` returns as cleanup, which ties the watching to this view.
    this.addCleanup(
      watchFrames((lines) => {
        this.label('lb_figures').string = lines.join('\n');
      }),
    );
  }
}

/*
 * Ties the shake to the view's own timer and cleanup.
 */
import type { BaseView } from '#core/view/BaseView';
import { UIUtils } from '#extension/effect/UIUtils';
import { TITLE_IMPACT_TIME } from './ResultTeam';

/** Shakes the view's node "shaken" when the title lands. */
export function shakeOnImpact(view: BaseView): void {
  view.runLater(TITLE_IMPACT_TIME, () => {
    const stage = view.node('shaken');
    const shaking = UIUtils.shake(stage, 0.12, 6, 2, 0).start();
    // Stopping midway would leave the node displaced, so it returns to its origin.
    view.addCleanup(() => {
      shaking.stop();
      stage.setPosition(0, 0);
    });
  });
}

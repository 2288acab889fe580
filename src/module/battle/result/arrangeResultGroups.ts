import type { BaseView } from '#core/view/BaseView';
import { Arrangement } from '#engine/arrange/Arrangement';
import { tween } from '#engine/tween/Tween';

/**
 * Offsets in pixels for each group of the result view. `scene`: distance from the upper edge of the group to the scene
 * above. `button`: y of the buttons in the node "below".
 */
const OFFSETS_ABOVE_GROUP = { content: { scene: 160, button: 50 }, gp_strong: { scene: 220, button: 60 } } as const;
/** Distance from the lower edge of a group to the node "below", which contains the buttons. */
const OFFSET_BELOW_GROUP = 136;

/** Default y of the hint that a tap closes the view. The hint moves down if the buttons need the space. */
const DEFAULT_HINT_Y = -300;

/**
 * Shows the group with rewards and other details. If that group is empty, shows the ways to become stronger instead.
 * Arranges the rest of the screen around the visible group.
 */
export function arrangeResultGroups(view: BaseView<never>): void {
  const content = view.node('content');
  const strongWays = view.node('gp_strong');
  const hasContent = content.children.some(({ active }) => active);
  const name = hasContent ? 'content' : strongWays.active ? 'gp_strong' : undefined;
  content.active = hasContent;
  strongWays.active = name === 'gp_strong';
  if (hasContent) view.component('content', Arrangement).updateLayout();

  const halfHeight = name ? view.node(name).height / 2 : 0;
  const mask = view.node('mask');
  mask.y = name ? halfHeight : -120;
  view.node('node_bg_root').y = name ? halfHeight + OFFSETS_ABOVE_GROUP[name].scene : 120;
  const belowY = name ? -halfHeight - OFFSET_BELOW_GROUP : 0;
  view.node('below').y = belowY;
  const buttonY = name ? OFFSETS_ABOVE_GROUP[name].button : -130;
  view.node('btn_statistics').y = view.node('btn_again').y = buttonY;
  view.node('hint').y = Math.min(DEFAULT_HINT_Y, belowY + buttonY - 80);

  mask.opacity = 0;
  const darkening = tween(mask).to(0.3, { opacity: 255 }).start();
  view.addCleanup(() => darkening.stop());
}

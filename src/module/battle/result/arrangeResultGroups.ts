import type { BaseView } from '#core/view/BaseView';
import { Arrangement } from '#engine/arrange/Arrangement';
import { tween } from '#engine/tween/Tween';

/** Height of the scene above the upper edge of a group, and of the buttons above the node "below". */
const ABOVE = { content: { scene: 160, button: 50 }, gp_strong: { scene: 220, button: 60 } } as const;
/** Distance from the lower edge of a group to the node "below". */
const BELOW = 136;

/** Default y of the hint. It moves down if the buttons need the space. */
const HINT = -300;

/** Shows rewards and other details, or else the ways to become stronger, and arranges the screen around them. */
export function arrangeResultGroups(view: BaseView<never>): void {
  const content = view.getElm('content')!;
  const strong = view.getElm('gp_strong')!;
  const hasContent = content.children.some(({ active }) => active);
  const name = hasContent ? 'content' : strong.active ? 'gp_strong' : undefined;
  content.active = hasContent;
  strong.active = name === 'gp_strong';
  if (hasContent) view.component('content', Arrangement).updateLayout();

  const half = name ? view.getElm(name)!.height / 2 : 0;
  const mask = view.getElm('mask')!;
  mask.y = name ? half : -120;
  view.getElm('node_bg_root')!.y = name ? half + ABOVE[name].scene : 120;
  const below = name ? -half - BELOW : 0;
  view.getElm('below')!.y = below;
  const button = name ? ABOVE[name].button : -130;
  view.getElm('btn_statistics')!.y = view.getElm('btn_again')!.y = button;
  view.getElm('hint')!.y = Math.min(HINT, below + button - 80);

  mask.opacity = 0;
  const darkening = tween(mask).to(0.3, { opacity: 255 }).start();
  view.addCleanup(() => darkening.stop());
}

import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, type NodeSpec, node, type Props } from '#engine/layout/kit';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { sprite } from './basics';
import { FILL_PARENT, FILL_SCREEN, type NodeOptions, pinned } from './nodeHelpers';

/** A node that plays an animated effect. */
export const effect = (
  name: string,
  source: string,
  nodeOptions: NodeOptions = {},
  props: Props<ComponentTypes['GameSpine']> = {},
): NodeSpec =>
  node(name, {
    ...nodeOptions,
    components: [component('GameSpine', { source: ResPathUtils.getNewUIEffectPath(source), ...props })],
  });

/** Blue light with rays, behind rewards and successes. `y` is the height of its middle. */
export const celebrationBackdrop = (y: number): NodeSpec =>
  pinned(
    node('backdrop', { size: [720, 1280], components: [component('FadeInAnimation')] }, [
      pinned(sprite('scrim', 'scrim/joy', { size: [720, 1280] }), FILL_SCREEN),
      sprite('rays', 'joy/rays', { at: [0, y], scale: 1.9, angle: 4.5, color: 0xcdebff }),
    ]),
    FILL_PARENT,
  );

/** A large animated title with turning rays behind it. `name` is the common prefix of the names of both animations. */
export const celebrationTitle = (name: string, y: number): NodeSpec =>
  node('title', {}, [
    effect('title_light', `${name}_02`, { at: [0, y] }, { defaultAnimation: `${name}_02` }),
    effect('title_effect', `${name}_01`, { at: [0, y] }, { defaultAnimation: `${name}_01` }),
  ]);

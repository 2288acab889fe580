import { node, type Props, part, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { sprite } from './basics';
import { everywhere, pinned, type Spot } from './tree';

/** An effect of the interface. */
export const effect = (name: string, source: string, spot: Spot = {}, props: Props<Parts['GameSpine']> = {}): Tree =>
  node(name, { ...spot, parts: [part('GameSpine', { source: ResPathUtils.getNewUIEffectPath(source), ...props })] });

/** Blue light with rays, behind whatever the player can be happy about. `y` is the height of its middle. */
export const joyBackdrop = (y: number): Tree =>
  pinned(
    node('backdrop', { size: [720, 1280], parts: [part('FadeIn')] }, [
      pinned(sprite('scrim', 'scrim/joy', { size: [720, 1280] }), everywhere),
      sprite('rays', 'joy/rays', { at: [0, y], scale: 1.9, angle: 4.5, color: 0xcdebff }),
    ]),
    everywhere,
  );

/** A big word with rays that turn behind it. Both are effects of the interface. */
export const joyTitle = (name: string, y: number): Tree =>
  node('title', {}, [
    effect('title_light', `${name}_02`, { at: [0, y] }, { defaultAnimation: `${name}_02` }),
    effect('title_effect', `${name}_01`, { at: [0, y] }, { defaultAnimation: `${name}_01` }),
  ]);

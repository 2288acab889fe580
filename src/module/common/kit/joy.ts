import { common, everywhere, pinned, sprite } from '#component/kit/basics';
import { node, part, type Tree } from '#engine/layout/kit';

/** Blue light with rays, behind whatever the player can be happy about. `y` is the height of its middle. */
export const joyBackdrop = (y: number): Tree =>
  pinned(
    node('backdrop', { size: [720, 1280] }, [
      pinned(sprite('scrim', `${common}scrim/joy`, { size: [720, 1280] }), everywhere),
      sprite('rays', `${common}joy/rays`, { at: [0, y], scale: 1.9, angle: 4.5, color: 0xcdebff }),
    ]),
    everywhere,
  );

/** A big word with rays that turn behind it. Both are effects of the interface. */
export const joyTitle = (effect: string, y: number): Tree => {
  const spine = (name: string, effectName: string, defaultAnimation: string) =>
    node(name, {
      at: [0, y],
      parts: [part('GameSpine', { source: `resources/spine/newui/${effectName}/${effectName}`, defaultAnimation })],
    });
  return node('title', {}, [
    spine('title_light', `${effect}_02`, `${effect}_02`),
    spine('title_effect', `${effect}_01`, `${effect}_01`),
  ]);
};

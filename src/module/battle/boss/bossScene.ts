import {
  component,
  effect,
  FILL_PARENT,
  FILL_SCREEN,
  type NodeSpec,
  node,
  pinned,
  screen,
  sprite,
} from '#component/kit';

export const bossPicture = (name: string) => `battle/ui/boss/${name}`;

/** Animated caption above an announced enemy, at the same position in every scene. */
export const warningAnimation = (name: string, source = ''): NodeSpec =>
  source ? effect(name, source, { at: [0, 432] }) : node(name, { at: [0, 432], components: [component('GameSpine')] });

/**
 * Darkens the game behind an announced enemy. `children` are put into the node "content", which the closing animation
 * moves.
 */
export const bossScene = (children: NodeSpec[]): NodeSpec =>
  screen([
    pinned(
      node('night', { size: [720, 1280], components: [component('FadeInAnimation')] }, [
        pinned(sprite('dark', bossPicture('night'), { size: [720, 1280], opacity: 237 }), FILL_SCREEN),
      ]),
      FILL_PARENT,
    ),
    node('content', {}, children),
  ]);

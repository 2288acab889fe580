import { component, effect, fillParent, type NodeSpec, node, pinned, screen, sprite } from '#component/kit';

export const bossPicture = (name: string) => `battle/ui/boss/${name}`;

/** The word under which a foe is announced, with its tape, at the same place in every scene. */
export const alarm = (name: string, source = ''): NodeSpec =>
  source ? effect(name, source, { at: [0, 432] }) : node(name, { at: [0, 432], components: [component('GameSpine')] });

/** Night falls over the game, so that only what is announced is warm. What moves with it lies in "content". */
export const bossScene = (parts: NodeSpec[]): NodeSpec =>
  screen([
    pinned(
      node('night', { size: [720, 1280], components: [component('FadeInAnimation')] }, [
        pinned(sprite('dark', bossPicture('night'), { size: [720, 1280], opacity: 237 }), fillParent),
      ]),
      fillParent,
    ),
    node('content', {}, parts),
  ]);

import { effect, everywhere, node, part, pinned, screen, sprite, type Tree } from '#component/kit';

export const bossPicture = (name: string) => `battle/ui/boss/${name}`;

/** The word under which a foe is announced, with its tape, at the same place in every scene. */
export const alarm = (name: string, source = ''): Tree =>
  source ? effect(name, source, { at: [0, 432] }) : node(name, { at: [0, 432], parts: [part('GameSpine')] });

/** Night falls over the game, so that only what is announced is warm. What moves with it lies in "content". */
export const bossScene = (parts: Tree[]): Tree =>
  screen([
    pinned(
      node('night', { size: [720, 1280], parts: [part('FadeIn')] }, [
        pinned(sprite('dark', bossPicture('night'), { size: [720, 1280], opacity: 237 }), everywhere),
      ]),
      everywhere,
    ),
    node('content', {}, parts),
  ]);

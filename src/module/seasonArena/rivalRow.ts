/*
 * Describes the nodes of one rival's row and binds them to `SeasonArenaChallengeItem`. The names
 * in the tree must match the keys of the binding at the end, and the root's name `rival0`,
 * `rival1` and so on is how the main view finds the row.
 */
import {
  bindComponent,
  button,
  component,
  label,
  type NodeSpec,
  node,
  pinned,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

export const picturePath = (name: string): string => `season_arena/ui/${name}`;

/** Height of a row on the shortest screens. */
export const ROW_HEIGHT = 118;

const ROPE_PICTURES = ['rope_white', 'rope_blue', 'rope_red'];

/** Row with a rival behind a rope, as wide as the ring. It is higher on tall screens. */
export function rivalRow(i: number): NodeSpec {
  // `side` selects the picture, mirrors it and tilts it: -1 gives `paw_left` with a scale of [-1,
  // 1] and an angle of 7, and 1 gives `paw_right`, unmirrored, with an angle of -7.
  const glove = (x: number, side: 1 | -1) =>
    sprite(side < 0 ? 'paw_left' : 'paw_right', picturePath(i % 2 ? 'glove_blue' : 'glove_red'), {
      at: [x, 2],
      scale: [side, 1],
      angle: side * -7,
    });
  // Pinned to all four edges, so it grows with the row. The margins of 50 leave the background 720
  // - 100 = 620 wide, which equals its own size.
  const rival = pinned(
    node('rival', { size: [720, ROW_HEIGHT] }, [
      pinned(node('bg', { size: [620, ROW_HEIGHT], components: [component('GameButton', { Scale: false })] }), {
        top: 0,
        bottom: 0,
        left: 50,
        right: 50,
      }),
      pinned(sprite('playerHead_node', '', { at: [-214, 0], size: [190, 190], anchor: [0.5, 0] }), { bottom: -2 }),
      label('name_lb', '', { at: [-134, 22], align: 'left', size: [186, 40], style: { size: 28 } }),
      label('power_lb', '', {
        at: [-134, -16],
        align: 'left',
        size: [160, 32],
        style: { size: 22, color: TEXT_COLORS.soft },
      }),
      sprite('icon', picturePath('points'), { at: [48, -14], size: [38, 38] }),
      label('integral_lb', '', {
        at: [70, -15],
        align: 'left',
        size: [72, 34],
        style: { size: 25, color: TEXT_COLORS.stress },
      }),
      label('gain_lb', '', {
        at: [138, 21],
        align: 'right',
        size: [84, 28],
        style: { size: 20, color: TEXT_COLORS.soft },
      }),
      button('challenge_Btn', '挑战', { at: [218, 1], size: [136, 72], skin: 'red' }),
    ]),
    { top: 0, bottom: 0, left: 0, right: 0 },
  );
  // Rope colours repeat after three rows and glove colours after two: row 4 has a blue rope (4 % 3
  // = 1) and red gloves (4 % 2 = 0).
  const rope = node('rope', {}, [sprite('line', picturePath(ROPE_PICTURES[i % 3])), glove(-260, -1), glove(-166, 1)]);
  // The rope hangs on a node without height at the bottom edge, so it stays there when the row
  // gets higher. It follows `rival` in the list to be drawn in front of it.
  const row = node(`rival${i}`, { size: [720, ROW_HEIGHT] }, [
    rival,
    pinned(node('rope_place', { size: [10, 0] }, [rope]), { bottom: 0 }),
  ]);
  return bindComponent(row, 'SeasonArenaChallengeItem', {
    playerHead_node: 'GameSprite',
    name_lb: 'Label',
    power_lb: 'Label',
    integral_lb: 'Label',
    gain_lb: 'Label',
    challenge_Btn: 'GameButton',
    bg: 'GameButton',
    rope: 'Node',
  });
}

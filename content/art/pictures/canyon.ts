import { bubble, bucket, cliff, dam, duck, gauge, grip, pointer, sky, soap, umbrella, wave } from '../canyon';
import { at } from '../core';
import { wordLayers } from '../lettering';
import { centered, onPage, type Picture, picture } from '../picture';
import { cord, TOWEL, towel, towelGlow } from '../towels';

const ui = (name: string) => `canyon/ui/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 300;

/**
 * The outer layers of a letter would cover its neighbour. So the layers are separate pictures, and the outer ones of
 * all letters are drawn below all faces.
 */
const letters = [...'第波0123456789'].flatMap((letter) => {
  const [edge, rim, ...face] = wordLayers(letter, 108, undefined, 0);
  const width = /\d/.test(letter) ? 120 : 170;
  return [edge, rim, face.join('')].map((drawing, i) => centered(ui(`wave/${letter}${i}`), width, 170, drawing));
});

/** Towels for talents, by rarity. */
const TOWELS = [
  ['swz_img_bfk2', ['#9FE4FF', '#2E86D6']],
  ['swz_img_bfk1', ['#F0B5FF', '#9A46D2']],
  ['swz_img_bfk3', ['#FFE98A', '#F08A1C']],
] as const;

/** Canyon that the player's heroes defend against bath water. */
export default onPage('canyon', [
  picture(ui('sky'), 720, 840 + ABOVE, at(0, ABOVE, sky(ABOVE, 840))),
  picture(ui('flood'), 720, 610, at(0, -250, wave())),
  picture(ui('cliff'), 136, 710, at(0, -130, cliff())),
  picture(ui('dam'), 720, 94, at(0, -736, dam())),
  centered(ui('soap'), 160, 52, soap()),
  picture(ui('duck'), 184, 132, at(72, 88, duck())),
  picture(ui('umbrella'), 216, 250, at(108, 126, umbrella())),
  centered(ui('grip'), 32, 32, grip()),
  centered(ui('bubble'), 42, 42, bubble()),
  centered(ui('bucket'), 100, 110, bucket()),
  picture(ui('gauge'), 50, 258, gauge()),
  picture(ui('pointer'), 34, 36, at(3, 18, pointer())),
  ...letters,
  centered(ui('towel_glow'), TOWEL.width + 40, TOWEL.height + 40, at(-TOWEL.width / 2, -TOWEL.height / 2, towelGlow())),
  picture(ui('cord'), 720, 138, at(-180, 6, cord())),
  ...TOWELS.map(([name, colors]) => picture(ui(name), TOWEL.width, TOWEL.height, towel(colors))),
]) satisfies Picture[];

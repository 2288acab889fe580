import { bubble, bucket, cliff, dam, duck, gauge, pawGrip, pointer, sky, soap, umbrella, wave } from '../canyon';
import { at } from '../core';
import { wordLayers } from '../lettering';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { tallScene } from '../tallScene';
import { TOWEL_SIZE, towel, towelGlow, washingLine } from '../towels';

const uiPath = (name: string) => `canyon/ui/${name}`;

/**
 * Pictures of the letters that show the wave number. Each letter has three pictures: two outlines and the face. All
 * outlines are drawn below all faces, so that no outline covers the neighbouring letter.
 */
const waveLetters = [...'第波0123456789'].flatMap((letter) => {
  const [edge, rim, ...face] = wordLayers(letter, 108, undefined, 0);
  const width = /\d/.test(letter) ? 120 : 170;
  return [edge, rim, face.join('')].map((drawing, i) =>
    centeredPicture(uiPath(`wave/${letter}${i}`), width, 170, drawing),
  );
});

/** Colours of the towels on which talents are offered, by the talent's rarity. */
const TOWEL_COLORS = [
  ['swz_img_bfk2', ['#9FE4FF', '#2E86D6']],
  ['swz_img_bfk1', ['#F0B5FF', '#9A46D2']],
  ['swz_img_bfk3', ['#FFE98A', '#F08A1C']],
] as const;

/** Pictures of the canyon that the player's heroes defend against bath water. */
export default placeOnPage('canyon', [
  tallScene(uiPath('sky'), 840, sky(840)),
  picture(uiPath('flood'), 720, 610, at(0, -250, wave())),
  picture(uiPath('cliff'), 136, 710, at(0, -130, cliff())),
  picture(uiPath('dam'), 720, 94, at(0, -736, dam())),
  centeredPicture(uiPath('soap'), 160, 52, soap()),
  picture(uiPath('duck'), 184, 132, at(72, 88, duck())),
  picture(uiPath('umbrella'), 216, 250, at(108, 126, umbrella())),
  centeredPicture(uiPath('grip'), 32, 32, pawGrip()),
  centeredPicture(uiPath('bubble'), 42, 42, bubble()),
  centeredPicture(uiPath('bucket'), 100, 110, bucket()),
  picture(uiPath('gauge'), 50, 258, gauge()),
  picture(uiPath('pointer'), 34, 36, at(3, 18, pointer())),
  ...waveLetters,
  centeredPicture(
    uiPath('towel_glow'),
    TOWEL_SIZE.width + 40,
    TOWEL_SIZE.height + 40,
    at(-TOWEL_SIZE.width / 2, -TOWEL_SIZE.height / 2, towelGlow()),
  ),
  picture(uiPath('cord'), 720, 138, at(-180, 6, washingLine())),
  ...TOWEL_COLORS.map(([name, colors]) => picture(uiPath(name), TOWEL_SIZE.width, TOWEL_SIZE.height, towel(colors))),
]) satisfies Picture[];

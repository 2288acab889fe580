import * as laboratory from '../laboratory';
import { plus } from '../marks';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { centeredScene, EXTRA_HEIGHT } from '../tallScene';

const uiPath = (name: string) => `activity/ui/338/${name}`;

/** Height of the table on the tallest screen. */
const TABLE_HEIGHT = 400 + EXTRA_HEIGHT / 2;

/**
 * Parts of the glass dog. Each has a width, a height, whether it is on the far side of the dog, and sometimes bubbles.
 */
const GLASS_DOG_PARTS = {
  tail: [52, 146, false],
  leg: [
    82,
    142,
    false,
    [
      [6, -16, 7],
      [-8, 28, 5],
      [10, 42, 4],
    ],
  ],
  far_leg: [76, 138, true],
  belly: [
    300,
    136,
    false,
    [
      [-56, 18, 8],
      [-14, -10, 6],
      [24, 24, 10],
      [66, -4, 6],
      [-86, -6, 6],
    ],
  ],
  neck: [
    88,
    126,
    false,
    [
      [-8, 6, 7],
      [-28, 30, 5],
    ],
  ],
  ear: [66, 152, false],
  far_ear: [62, 146, true],
  head: [198, 122, false],
} as const;

const BORDER_COLORS = {
  none: ['#8A5A78', '#5A3450'],
  hong: ['#FF8A72', '#C4301F'],
  lv: ['#B4E870', '#4C9A2C'],
  lan: ['#8AD0FF', '#2F62B2'],
} as const;

export default placeOnPage('laboratory', [
  centeredScene(uiPath('kitchen'), laboratory.laboratoryWall),
  picture(uiPath('table'), 720, TABLE_HEIGHT, laboratory.table(TABLE_HEIGHT)),
  ...Object.entries(GLASS_DOG_PARTS).flatMap(([name, [width, height, isFar, bubbles]]) => [
    centeredPicture(uiPath(`${name}_liquid`), width, height, laboratory.liquid(width, height)),
    centeredPicture(uiPath(name), width + 8, height + 8, laboratory.glassBodyPart(width, height, isFar, bubbles)),
  ]),
  centeredPicture(uiPath('knot_liquid'), 36, 36, laboratory.liquid(36, 36)),
  centeredPicture(uiPath('knot'), 44, 44, laboratory.balloonKnot()),
  centeredPicture(uiPath('nose'), 50, 50, laboratory.dogNose()),
  ...laboratory.FACE_NAMES.map((name) => centeredPicture(uiPath(`face_${name}`), 170, 110, laboratory.dogFace(name))),
  centeredPicture(uiPath('funnel'), 230, 290, laboratory.funnel()),
  centeredPicture(uiPath('cushion'), 180, 130, laboratory.cushion()),
  centeredPicture(uiPath('halo'), 220, 220, laboratory.runeGlow()),
  centeredPicture(uiPath('drop'), 36, 48, laboratory.drop()),
  centeredPicture(uiPath('ghost'), 132, 132, laboratory.emptyRuneSlot()),
  centeredPicture(uiPath('plus'), 70, 70, plus(22, '#FFF6DC', 13)),
  centeredPicture(uiPath('arrow'), 84, 80, laboratory.arrow()),
  ...Object.entries(BORDER_COLORS).map(([name, colors]) =>
    stretchedPicture(uiPath(`rim_${name}`), [30, 30, 30, 34], (width, height) =>
      laboratory.namePlateBorder(width, height, colors),
    ),
  ),
]) satisfies Picture[];

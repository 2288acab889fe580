import { at } from '../../art/core';
import { CRACKS, CRYSTAL_COLORS, type CrystalColor, largeCrystal, snow, splinter } from '../../art/crystalCave';
import { type Action, animateBones, type BoneTracks, boneTracks } from '../rig/action';
import type { Figure, Part } from '../rig/figure';

const CRYSTAL_COLOR_NAMES = Object.keys(CRYSTAL_COLORS) as CrystalColor[];

/** Flying splinters: direction in degrees (0 is right), distance and size. */
// biome-ignore format: as many to a line as fit
const SPLINTERS = [
  [-168, 250, 20], [-150, 330, 14], [-128, 290, 24], [-108, 350, 16], [-90, 310, 22], [-70, 350, 14], [-52, 300, 24],
  [-30, 330, 16], [-12, 250, 20], [-140, 190, 12], [-60, 200, 12], [-96, 190, 18],
] as const;
const BURST_DURATION = 0.7;

const splinterFlight = (i: number): BoneTracks => {
  const [angle, distance] = SPLINTERS[i];
  const [x, y] = [Math.cos((angle * Math.PI) / 180) * distance, Math.sin((angle * Math.PI) / 180) * distance];
  return boneTracks(BURST_DURATION, [
    [0, 'linear', { grow: 1.2 }],
    [0.32, 'out', { x, y, turn: 140 }],
    [BURST_DURATION, 'in', { x: x * 1.25, y: y + 220, turn: 320, grow: 0.5 }],
  ]);
};

const splinterNames = SPLINTERS.map((_, i) => `splinter${i}`);
const drawInEachColor = (draw: (color: CrystalColor) => string) =>
  Object.fromEntries(CRYSTAL_COLOR_NAMES.map((color) => [color, draw(color)]));
const shakeCrystal = (angle: number): Action['bones'] =>
  animateBones(0.3, [
    [0.04, 'out', { crystal: { turn: -angle, squash: -0.015 } }],
    [0.12, 'smooth', { crystal: angle * 0.7 }],
    [0.2, 'smooth', { crystal: -angle * 0.3 }],
  ]);

/** Animations of the large crystal in one colour. Their names end with the number of the colour, as in "sheng3". */
const crystalActions = (color: CrystalColor, i: number): Record<string, Action> => {
  const colorNumber = i + 1;
  const crystal = [[0, color]] as const;
  const createCracks = (cracks: number) =>
    Object.fromEntries(CRACKS.map((_, i) => [`crack${i}`, [[0, i < cracks ? 'open' : null]] as const]));
  const risingMotion = animateBones(0.42, [
    [0, 'linear', { crystal: { y: 60, grow: 0.12 } }],
    [0.26, 'out', { crystal: { y: 0, squash: -0.05 } }],
    [0.34, 'smooth', { crystal: { squash: 0.025 } }],
  ]);
  return {
    [`sheng${colorNumber}`]: { bones: risingMotion, shows: { crystal, ...createCracks(0) } },
    [`lieA${colorNumber}`]: { bones: shakeCrystal(1.2), shows: { crystal, ...createCracks(1) } },
    [`lieB${colorNumber}`]: { bones: shakeCrystal(2), shows: { crystal, ...createCracks(2) } },
    [`sui${colorNumber}`]: {
      bones: Object.fromEntries(splinterNames.map((name, i) => [name, splinterFlight(i)])),
      shows: {
        crystal: [[0, null]],
        ...createCracks(0),
        ...Object.fromEntries(splinterNames.map((name) => [name, [[0, color]] as const])),
      },
      fades: Object.fromEntries(
        splinterNames.map((name) => [
          name,
          [
            [0, 1],
            [0.45, 1],
            [BURST_DURATION, 0],
          ] as const,
        ]),
      ),
    },
  };
};

/** Crystal with a reward inside. It stands on (0, 0). */
export function crystalFigure(): Figure {
  const splinters = SPLINTERS.map(
    ([, , size], i): Part => ({
      name: splinterNames[i],
      bone: splinterNames[i],
      drawing: drawInEachColor((color) => splinter(color, size)),
      at: [0, -240],
      hidden: true,
    }),
  );
  return {
    units: 1,
    bones: [
      { name: 'crystal', parent: 'root', at: [0, 0] },
      ...splinters.map(({ name }) => ({ name, parent: 'root', at: [0, -240] as const })),
    ],
    parts: [
      {
        name: 'crystal',
        bone: 'crystal',
        drawing: drawInEachColor((color) => at(0, 250, largeCrystal(color))),
        at: [0, -250],
        hidden: true,
      },
      ...CRACKS.map((open, i): Part => ({ name: `crack${i}`, bone: 'crystal', drawing: { open }, hidden: true })),
      { name: 'snow', bone: 'root', drawing: snow() },
      ...splinters,
    ],
    actions: Object.assign({}, ...CRYSTAL_COLOR_NAMES.map(crystalActions)),
  };
}

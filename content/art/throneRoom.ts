import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { rays } from './scenery';

// This file draws a guild's boss in front of his throne. The dogs of the guild bite into the train of his robe. All
// drawings use screen coordinates.

const drawBothSides = (draw: (side: -1 | 1) => string) => draw(-1) + draw(1);

const WOOD_COLORS = ['#E9C48A', '#B07C3C'] as const;

/** Height at which the boss stands. */
export const FEET_Y = 470;

const throne = () =>
  ellipse(360, FEET_Y + 6, 190, 38, '#1D1A2E', { opacity: 0.26 }) +
  path(`M214 ${FEET_Y}V230C214 150 300 190 360 128C420 190 506 150 506 230V${FEET_Y}Z`, gradient(WOOD_COLORS), ink(6)) +
  path(
    `M236 ${FEET_Y}V240C236 184 310 214 360 162C410 214 484 184 484 240V${FEET_Y}Z`,
    gradient(['#6E4FC0', '#3C2A86']),
    ink(4.6),
  ) +
  drawBothSides(
    (side) =>
      at(360 + side * 118, 196, path('M-26 0L-4 -52L26 0Z', gradient(WOOD_COLORS), ink()), 1, side * 14) +
      circle(360 + side * 146, 236, 13, '#FFC93C', ink(4.4)) +
      [112, 96, 80]
        .map((x, i) => line(`M${360 + side * x} ${i === 1 ? 296 : 300}l${side * (8 - 2 * i)} 46`, '#2A1C66', 5))
        .join(''),
  );

export const ROOM_HEIGHT = 560;

/** The upper part of the hall. */
export const throneHall = () =>
  rect(0, 0, 720, ROOM_HEIGHT, 0, gradient(['#1C2458', '#4A3A9A', '#6A4CB0'])) +
  at(360, 300, rays(700, 22, '#E6D0FF', 0.3)) +
  drawBothSides((side) => {
    const x = 360 + side * 296;
    return (
      rect(x - 34, 130, 68, 420, 0, gradient(['#5C4AA8', '#8A72DC', '#4A3A94'], 'right')) +
      rect(x - 46, 118, 92, 26, 8, '#A58CF0') +
      rect(x - 46, 520, 92, 40, 8, '#A58CF0')
    );
  }) +
  throne();

/** Floor below the hall. The strip can be repeated horizontally. */
export const floor = (height: number) =>
  rect(0, 0, 8, height, 0, gradient(['#6A54BE', '#2B2468'])) +
  [40, 104, 190, 300, 440].map((y) => rect(0, y, 8, 5, 0, '#8C78DC', { opacity: 0.35 })).join('');

const [LEFT, RIGHT] = [62, 658];
export const ROBE_TRAIN = { top: 400, width: 604, shoulder: 200, hem: 20 } as const;

/** Train of the boss's robe. Its folds are straight below the shoulder, so it can be drawn in any length. */
export function robeTrain(height: number) {
  const bottom = ROBE_TRAIN.top + height;
  const outline = `M270 406C230 450 ${LEFT + 6} 476 ${LEFT} 560V${bottom}H${RIGHT}V560C${RIGHT - 6} 476 490 450 450 406Z`;
  const fold = (x: number, i: number) => {
    const neckX = 360 + (x - 360) * 0.3;
    const d = `M${neckX} 400C${x} 530 ${x} 560 ${x} 600V${bottom}H${x + 26}V600C${x + 26} 560 ${x + 22} 530 ${neckX + 8} 400Z`;
    return path(d, i % 2 ? '#fff' : INK, { opacity: i % 2 ? 0.07 : 0.1 });
  };
  const cloth =
    path(outline, gradient(['#C43A66', '#8A1E4E']), ink(6)) +
    clip(outline, [120, 236, 360, 484, 600].map(fold).join(''));
  return at(ROBE_TRAIN.width / 2 - 360, -ROBE_TRAIN.top, cloth);
}

const SCALLOP_COUNT = 10;

/** Ermine trim of the robe. The middle of its upper edge is at (0, 0). */
export function ermineTrim() {
  const width = (RIGHT - LEFT) / SCALLOP_COUNT;
  const trimPath = `M${LEFT - 359} 0${`q${width / 2} 34 ${width} 0`.repeat(SCALLOP_COUNT)}`;
  const spots = Array.from({ length: 11 }, (_, i) => path(`M${LEFT - 334 + i * 54} ${i % 2 ? 6 : 14}l-4 16h9Z`, INK));
  return line(trimPath, INK, 40) + line(trimPath, '#FFFDF4', 30) + spots.join('');
}

const BITTEN_CLOTH = 'M76 -176C84 -126 62 -96 22 -86C12 -82 12 -68 24 -64C84 -64 130 -112 132 -176Z';

/** Dog that pulls a corner of the train down with its teeth. Feet at (0, 0). */
export const bitingDog = (id: string) =>
  ellipse(0, 2, 46, 9, '#1D1A2E', { opacity: 0.26 }) +
  at(0, 0, dressed(id, withoutParts('weapon', 'shield', 'mouth')), 0.74) +
  path(BITTEN_CLOTH, gradient(['#8A1E4E', '#C43A66']), ink(4.6)) +
  line('M92 -158C94 -112 70 -86 32 -76M112 -158C110 -106 76 -76 36 -71', '#6E1440', 3.6) +
  path('M12 -88l5 12l8 -9ZM13 -64l6 -10l7 9Z', '#fff', ink(2.8));

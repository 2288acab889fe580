import { at, circle, ellipse, gradient, INK, ink, line, path, rect, stroke } from './core';
import { BRASS, RED } from './palette';

/** Brass ring for hanging things on the collar. */
const ring = (r: number) => circle(0, 0, r, 'none', ink(12)) + circle(0, 0, r, 'none', stroke('#F7A823', 6));

const stud = (r: number) => circle(0, 0, r, gradient(BRASS), ink(3)) + circle(-r * 0.3, -r * 0.3, r * 0.25, '#fff');

/** Closed collar, seen from the front and slightly from above, with two rings for its tag. */
export function tagCollar() {
  const [rx, ry] = [224, 54];
  const halfOutline = (sweep: 0 | 1) => `M${-rx} 0A${rx} ${ry} 0 0 ${sweep} ${rx} 0`;
  const leather = (sweep: 0 | 1, color: string) =>
    line(halfOutline(sweep), INK, 44) + line(halfOutline(sweep), color, 34);
  const seamAttributes = { 'stroke-dasharray': '9 7', opacity: 0.5 };
  return (
    leather(1, '#7E2019') +
    leather(0, RED[1]) +
    at(0, -11, line(halfOutline(0), '#FFF3D2', 2.6, seamAttributes)) +
    [-1, 1].map((side) => at(side * 206, 22, stud(9)) + at(side * 184, 50, ring(15))).join('')
  );
}

/** Metal plate with a rivet in each corner, as background of stamped text. */
export const stampedPlate = (w: number, h: number) =>
  rect(1.5, 6.5, w - 3, h - 8, 18, '#B9791F', stroke('#B9791F', 3)) +
  rect(1.5, 1.5, w - 3, h - 8, 18, gradient(['#FFF8DC', '#F6D68C']), stroke('#B9791F', 3)) +
  rect(7, 7, w - 14, h - 19, 13, 'none', { ...stroke('#fff', 2.5), opacity: 0.8 }) +
  [15, w - 15].flatMap((x) => [15, h - 20].map((y) => circle(x, y, 4, '#D9A13F', stroke('#9A6318', 2)))).join('');

/** Step on which a team stands for its photo. The front has space for the names. */
export const photoStep = (w: number, h: number) =>
  rect(1.5, 1.5, w - 3, h - 3, 10, '#A9683C', stroke('#7A4229', 3)) +
  path(`M3 38V12a9 9 0 0 1 9 -9H${w - 12}a9 9 0 0 1 9 9V38Z`, '#E5B37C') +
  rect(3, 38, w - 6, 3, 0, '#7A4229');

/** Strap with rings for charms. */
export const charmStrap = (w: number, h: number) =>
  rect(2, 2, w - 4, h - 4, (h - 4) / 2, gradient(RED), ink(4)) +
  line(`M14 ${h / 2}H${w - 14}`, '#FFF3D2', 2, { 'stroke-dasharray': '8 6', opacity: 0.5 });

export const charmRing = () =>
  ellipse(0, 0, 8, 13, 'none', ink(9)) + ellipse(0, 0, 8, 13, 'none', stroke('#F7A823', 4.5));

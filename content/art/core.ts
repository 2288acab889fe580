/**
 * Basic functions for drawing pictures. Each returns SVG text and is pure: the same call gives the same text, so
 * drawings can be cached by their text.
 */

/** Dark colour of outlines. */
export const INK = '#3A1C12';

export type Attributes = Readonly<Record<string, string | number>>;

/** Colour of a gradient. It can have an offset from 0 to 1 and an opacity. */
export type Stop = string | readonly [offset: number, color: string, opacity?: number];

export const attributes = (values: Attributes = {}) =>
  Object.entries(values)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const rect = (
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  fill: string,
  extraAttributes?: Attributes,
) => `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${radius}" fill="${fill}"${attributes(extraAttributes)}/>`;

export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, extraAttributes?: Attributes) =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(extraAttributes)}/>`;

export const circle = (cx: number, cy: number, r: number, fill: string, extraAttributes?: Attributes) =>
  ellipse(cx, cy, r, r, fill, extraAttributes);

export const path = (d: string, fill = 'none', extraAttributes?: Attributes) =>
  `<path d="${d}" fill="${fill}"${attributes(extraAttributes)}/>`;

/** Line in one colour with round ends. */
export const line = (d: string, color: string, width: number, extraAttributes?: Attributes) =>
  path(d, 'none', { ...stroke(color, width), ...extraAttributes });

export const stroke = (color: string, width: number): Attributes => ({
  stroke: color,
  'stroke-width': width,
  'stroke-linejoin': 'round',
  'stroke-linecap': 'round',
});

export const ink = (width = 5) => stroke(INK, width);

export const group = (body: string, extraAttributes: Attributes) => `<g${attributes(extraAttributes)}>${body}</g>`;

/** Moves a drawing to a point. There it is rotated by `angle` degrees and scaled; a negative scale mirrors it. */
export function at(x: number, y: number, body: string, scale: number | readonly [number, number] = 1, angle = 0) {
  const rotation = angle === 0 ? '' : ` rotate(${angle})`;
  const scaling = scale === 1 ? '' : ` scale(${typeof scale === 'number' ? scale : scale.join(' ')})`;
  return group(body, { transform: `translate(${x} ${y})${rotation}${scaling}` });
}

/** Clips a drawing to an outline. */
export function clip(outline: string, body: string) {
  const id = `clip${hash(outline)}`;
  return `<clipPath id="${id}"><path d="${outline}"/></clipPath>${group(body, { 'clip-path': `url(#${id})` })}`;
}

/** Outline of a rounded rectangle, for `clip`. */
export const boxOutline = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** Gradient fill: down, to the right, or diagonally across the filled shape. */
export const gradient = (stops: readonly Stop[], direction: 'down' | 'right' | 'diagonal' = 'down') =>
  `url(#${direction}_${encodeStops(stops)})`;

/** Gradient fill from one point of the drawing to another. */
export const gradientBetween = (x1: number, y1: number, x2: number, y2: number, stops: readonly Stop[]) =>
  `url(#from_${x1}_${y1}_${x2}_${y2}_${encodeStops(stops)})`;

// Encodes the colours of a gradient as text for its id. `svg` finds these ids in a drawing and writes the definitions,
// so they needn't be collected while drawing.

const encodeStops = (stops: readonly Stop[]) =>
  stops
    .map((stop, i) => (typeof stop === 'string' ? [i / (stops.length - 1), stop] : stop))
    .map(([offset, color, opacity = 1]) => `${Number(offset).toFixed(3)}~${String(color).slice(1)}~${opacity}`)
    .join('_');

const DIRECTIONS: Record<string, string> = {
  down: 'x1="0" y1="0" x2="0" y2="1"',
  right: 'x1="0" y1="0" x2="1" y2="0"',
  diagonal: 'x1="0" y1="0" x2="1" y2="1"',
};

function defineGradient(id: string) {
  const [kind, ...parts] = id.split('_');
  const [x1, y1, x2, y2] = kind === 'from' ? parts.splice(0, 4) : [];
  const axis = DIRECTIONS[kind] ?? `gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`;
  const stops = parts.map((part) => {
    const [offset, color, opacity] = part.split('~');
    return `<stop offset="${offset}" stop-color="#${color}" stop-opacity="${opacity}"/>`;
  });
  return `<linearGradient id="${id}" ${axis}>${stops.join('')}</linearGradient>`;
}

/** Complete picture. The point `left`, `top` of the drawing becomes the picture's upper left corner. */
export function svg(width: number, height: number, body: string, left = 0, top = 0) {
  const gradients = new Set(
    [...body.matchAll(/url\(#((?:down|right|diagonal|from)_[^)]+)\)/g)].map((match) => match[1]),
  );
  const defs = [...gradients].map(defineGradient).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}"><defs>${defs}</defs>${body}</svg>`;
}

function hash(text: string) {
  let value = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 0x01000193);
  return (value >>> 0).toString(36);
}

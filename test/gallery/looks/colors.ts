import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';
import type { SpriteFrame } from '#engine/assets/SpriteFrame';
import type { Point } from '#engine/scene/BaseNode';
import type { Sprite } from '#engine/sprite/Sprite';

/** Red, green and blue from 0 to 255, opacity from 0 to 1. */
export type Color = readonly [red: number, green: number, blue: number, opacity: number];

export const colorOf = (hex: number, opacity = 1): Color => [hex >> 16, (hex >> 8) & 255, hex & 255, opacity];

/** Blends one colour over another. */
export const over = (top: Color, below: Color): Color => {
  const opacity = top[3] + below[3] * (1 - top[3]);
  const mix = (i: 0 | 1 | 2) => (top[i] * top[3] + below[i] * below[3] * (1 - top[3])) / (opacity || 1);
  return [mix(0), mix(1), mix(2), opacity];
};

const tinted = ([r, g, b, a]: Color, tint: number, opacity: number): Color => {
  const [red, green, blue] = colorOf(tint);
  return [(r * red) / 255, (g * green) / 255, (b * blue) / 255, a * opacity];
};

/** Colour of a sprite at a point of its node's space. */
export function colorAt(sprite: Sprite, { x, y }: Point, opacity: number): Color {
  const { node, spriteFrame: frame } = sprite;
  if (!frame || !node.contains(x, y)) return [0, 0, 0, 0];
  const fromLeft = x + node.anchorX * node.width;
  const fromTop = (1 - node.anchorY) * node.height - y;
  const place = (from: number, length: number, size: number, start: number, end: number) => {
    if (sprite.type === 'tiled') return from % size;
    if (sprite.type !== 'sliced') return (from / length) * size;
    if (from < start) return from;
    if (length - from < end) return size - (length - from);
    return start + ((from - start) / (length - start - end)) * (size - start - end);
  };
  const { left, right, top, bottom } = frame.border;
  const column = place(fromLeft, node.width, frame.width, left, right) - frame.trimX;
  const row = place(fromTop, node.height, frame.height, top, bottom) - frame.trimY;
  return tinted(pixelOf(frame, Math.floor(column), Math.floor(row)), node.color, opacity);
}

function pixelOf(frame: SpriteFrame, column: number, row: number): Color {
  if (column < 0 || row < 0 || column >= frame.trimWidth || row >= frame.trimHeight) return [0, 0, 0, 0];
  const { source, frame: place } = frame.texture;
  const page = pageOf(source.label);
  const at = page.at + (place.y + row) * page.stride + 1 + (place.x + column) * 4;
  const [red, green, blue, opacity] = page.bytes.subarray(at, at + 4);
  return [red, green, blue, opacity / 255];
}

interface Page {
  bytes: Uint8Array;
  at: number;
  stride: number;
}

const pages = new Map<string, Page>();

/**
 * Reads the pixels of a picture that the build has written. Works only for builds that aren't a release: their PNG
 * files have four channels, and each row is unfiltered, after a zero byte.
 */
function pageOf(file: string): Page {
  let page = pages.get(file);
  if (!page) {
    const png = readFileSync(file);
    const data: Buffer[] = [];
    for (let at = 8; at < png.length; at += png.readUInt32BE(at) + 12) {
      if (png.toString('latin1', at + 4, at + 8) === 'IDAT')
        data.push(png.subarray(at + 8, at + 8 + png.readUInt32BE(at)));
    }
    page = { bytes: inflateSync(Buffer.concat(data)), at: 0, stride: png.readUInt32BE(16) * 4 + 1 };
    pages.set(file, page);
  }
  return page;
}

/** Contrast ratio, from 1 (same colour) to 21 (black on white). */
export function contrast(a: Color, b: Color): number {
  const [dark, light] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (light + 0.05) / (dark + 0.05);
}

function luminance(color: Color): number {
  const [red, green, blue] = color.slice(0, 3).map((value) => {
    const share = value / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

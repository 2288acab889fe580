import { readFileSync } from 'node:fs';
import { normalize } from 'node:path';
import { inflateSync } from 'node:zlib';
import sharp from 'sharp';
import type { SpriteFrame } from '#engine/assets/SpriteFrame';
import type { Point } from '#engine/scene/BaseNode';
import type { Sprite } from '#engine/sprite/Sprite';
import { findFiles } from '../../../content/build/modules';

/** Red, green and blue from 0 to 255, opacity from 0 to 1. */
export type Color = readonly [red: number, green: number, blue: number, opacity: number];

export const colorOf = (hex: number, opacity = 1): Color => [hex >> 16, (hex >> 8) & 255, hex & 255, opacity];

/** Blends one colour over another. */
export const blendOver = (top: Color, below: Color): Color => {
  const opacity = top[3] + below[3] * (1 - top[3]);
  const blendChannel = (i: 0 | 1 | 2) => (top[i] * top[3] + below[i] * below[3] * (1 - top[3])) / (opacity || 1);
  return [blendChannel(0), blendChannel(1), blendChannel(2), opacity];
};

const applyTint = ([r, g, b, a]: Color, tint: number, opacity: number): Color => {
  const [red, green, blue] = colorOf(tint);
  return [(r * red) / 255, (g * green) / 255, (b * blue) / 255, a * opacity];
};

/** Colour of a sprite at a point, given in the coordinates of the sprite's node. */
export function colorAt(sprite: Sprite, { x, y }: Point, opacity: number): Color {
  const { node, spriteFrame: frame } = sprite;
  if (!frame || !node.contains(x, y)) return [0, 0, 0, 0];
  const distanceFromLeft = x + node.anchorX * node.width;
  const distanceFromTop = (1 - node.anchorY) * node.height - y;
  const toPixelPosition = (distance: number, length: number, size: number, start: number, end: number) => {
    if (sprite.type === 'tiled') return distance % size;
    if (sprite.type !== 'sliced') return (distance / length) * size;
    if (distance < start) return distance;
    if (length - distance < end) return size - (length - distance);
    return start + ((distance - start) / (length - start - end)) * (size - start - end);
  };
  const { left, right, top, bottom } = frame.border;
  const column = toPixelPosition(distanceFromLeft, node.width, frame.width, left, right) - frame.trimX;
  const row = toPixelPosition(distanceFromTop, node.height, frame.height, top, bottom) - frame.trimY;
  return applyTint(pixelOf(frame, Math.floor(column), Math.floor(row)), node.color, opacity);
}

function pixelOf(frame: SpriteFrame, column: number, row: number): Color {
  if (column < 0 || row < 0 || column >= frame.trimWidth || row >= frame.trimHeight) return [0, 0, 0, 0];
  const { source, frame: frameRect } = frame.texture;
  const image = loadImage(source.label);
  const offset = image.start + (frameRect.y + row) * image.stride + (frameRect.x + column) * 4;
  const [red, green, blue, opacity] = image.bytes.subarray(offset, offset + 4);
  return [red, green, blue, opacity / 255];
}

/** Pixels with four bytes each: red, green, blue and opacity. */
interface Image {
  bytes: Uint8Array;
  /** Position of the first pixel in `bytes`. */
  start: number;
  /** Number of bytes from one row to the next. */
  stride: number;
}

const images = new Map<string, Image>();

// Draws the SVG pages in advance, because this can't be done synchronously.
for (const file of findFiles('.cache/content', '.svg')) {
  const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  images.set(normalize(file), { bytes: data, start: 0, stride: info.width * 4 });
}

/**
 * Reads the pixels of a PNG file from a development build. In these files, each pixel has four channels, and each row
 * is unfiltered and starts with a zero byte.
 */
function loadImage(file: string): Image {
  let image = images.get(file);
  if (!image) {
    const png = readFileSync(file);
    const data: Buffer[] = [];
    for (let offset = 8; offset < png.length; offset += png.readUInt32BE(offset) + 12) {
      if (png.toString('latin1', offset + 4, offset + 8) === 'IDAT')
        data.push(png.subarray(offset + 8, offset + 8 + png.readUInt32BE(offset)));
    }
    image = { bytes: inflateSync(Buffer.concat(data)), start: 1, stride: png.readUInt32BE(16) * 4 + 1 };
    images.set(file, image);
  }
  return image;
}

/** Contrast ratio, from 1 (same colour) to 21 (black on white). */
export function calculateContrast(a: Color, b: Color): number {
  const [dark, light] = [calculateLuminance(a), calculateLuminance(b)].sort((x, y) => x - y);
  return (light + 0.05) / (dark + 0.05);
}

function calculateLuminance(color: Color): number {
  const [red, green, blue] = color.slice(0, 3).map((value) => {
    const ratio = value / 255;
    return ratio <= 0.04045 ? ratio / 12.92 : ((ratio + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

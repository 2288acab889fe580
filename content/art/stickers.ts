import { createRequire } from 'node:module';
import type { IconifyJSON } from '@iconify/types';
import { at, group, INK, stroke } from './core';

const require = createRequire(import.meta.url);
const COLORED_ICONS: IconifyJSON = require('@iconify-json/fluent-emoji-flat/icons.json');
const PLAIN_ICONS: IconifyJSON = require('@iconify-json/game-icons/icons.json');

/**
 * A coloured icon centred on (0, 0). A copy of its shape, stroked in ink, lies below it and gives an outline of even
 * width. `size` doesn't include that outline.
 */
export function sticker(name: string, size: number, line = 3.5, color = INK) {
  const body = iconBody(COLORED_ICONS, name);
  const scale = size / 32;
  const outline = line ? group(body, stroke(color, (line * 2) / scale)) : '';
  return at(0, 0, at(-16, -16, outline + body), scale);
}

/** A one-colour icon centred on (0, 0). */
export const plainIcon = (name: string, size: number, color: string) =>
  at(0, 0, at(-256, -256, group(iconBody(PLAIN_ICONS, name).replaceAll('currentColor', color), {})), size / 512);

function iconBody(set: IconifyJSON, name: string) {
  const icon = set.icons[name];
  if (!icon) throw new Error(`The icon set "${set.prefix}" has no icon "${name}".`);
  return icon.body;
}

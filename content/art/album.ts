import { characterOf } from '../characters/roster';
import { at, boxOutline, circle, clip, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import { cheeringFigure } from './heads';
import { paw, sparkle } from './marks';
import { BRASS, type GradientColors } from './palette';
import { rays } from './scenery';

// This file draws the stamp album of the handbook.

/** Size of the bite in the lower right corner of the album. */
const BITE = { width: 58, height: 82 } as const;

/** Outline of the cover or a page, with the bite in its lower right corner. */
function bittenOutline(x: number, y: number, w: number, h: number, r: number) {
  return (
    `M${x + r} ${y}H${x + w - r}a${r} ${r} 0 0 1 ${r} ${r}V${y + h - BITE.height}` +
    'a18 18 0 0 0 -15 29a17 17 0 0 0 -21 23a18 18 0 0 0 -22 30' +
    `H${x + r}a${r} ${r} 0 0 1 ${-r} ${-r}V${y + r}a${r} ${r} 0 0 1 ${r} ${-r}Z`
  );
}

const PAGE_EDGE = [12, 10, 24, 26] as const;
const pageOutline = (w: number, h: number, margin = 0) => {
  const [x, y, across, down] = PAGE_EDGE;
  return bittenOutline(x, y, w - across + margin, h - down + margin, 18);
};

/** Album with cover and pages, in any size. */
export function album(w: number, h: number) {
  const height = h - 10;
  const cover = bittenOutline(3, 3, w - 6, height - 6, 30);
  const pages = [8, 4].map((margin) => path(pageOutline(w, height, margin), '#FBEBCB', stroke('#B98F5B', 2)));
  return (
    at(0, 10, path(cover, INK, { opacity: 0.3 })) +
    path(cover, gradient(['#C0503A', '#8A2A20']), ink()) +
    pages.join('') +
    path(pageOutline(w, height), gradient(['#F6E0B4', '#EBC98E']), ink(4))
  );
}

/** Bitten-off corner of an album page. It is drawn over the page's content, which would otherwise be visible there. */
export function bittenCorner(background: string) {
  const [size, height] = [200, 190];
  // Shape of the area outside the page. It includes the page's outline, which cuts the page out of the shape.
  const areaOutsidePage = `M100 90V${size + 10}H${size + 10}V90Z${pageOutline(size, height)}`;
  return clip(
    areaOutsidePage,
    rect(100, 90, 110, 120, 0, background) + clip('M100 90H210V210H100Z', album(size, size)),
  );
}

/** Husky that has bitten the album, with scraps of paper. */
export const albumBiter = () => {
  const scrap = (width: number, angle: number) =>
    at(0, 0, path('M-16 -8L-2 -14L14 -9L17 6L4 12L-13 9Z', '#FFF4DE', ink(4)), width, angle);
  return (
    at(0, 0, cheeringFigure(characterOf('husky_wrecker'), scrap(2.1, -14)), [-0.6, 0.6]) +
    at(-62, -34, scrap(0.6, 30)) +
    at(-46, -16, scrap(0.75, -20))
  );
};

/** Ring of the binding, with its hole in the page. */
export const bindingRing = () =>
  rect(22, 15, 14, 14, 7, '#7A4229') +
  rect(2, 15, 34, 14, 7, gradient(BRASS), ink(4)) +
  rect(9, 18, 20, 3, 1.5, '#fff', { opacity: 0.8 });

export const STAMP = { width: 180, height: 234 } as const;

/** Outline of a stamp with perforated edges. */
function perforated(w: number, h: number, radius = 5.4, pitch = 18) {
  const side = (length: number, dx: number, dy: number) => {
    const count = Math.round(length / pitch);
    const gapLength = length / count - 2 * radius;
    const step = (share: number) => `l${(dx * gapLength * share).toFixed(2)} ${(dy * gapLength * share).toFixed(2)}`;
    const notch = `a${radius} ${radius} 0 0 0 ${dx * 2 * radius} ${dy * 2 * radius}`;
    return Array.from({ length: count }, (_, i) => step(i ? 1 : 0.5) + notch).join('') + step(0.5);
  };
  return `M0 0${side(w, 1, 0)}${side(h, 0, 1)}${side(w, -1, 0)}${side(h, 0, -1)}Z`;
}

export const stampPaper = (width: number, height: number) => {
  const paper = perforated(width, height);
  return (
    at(3, 5, path(paper, INK, { opacity: 0.25 })) +
    path(paper, gradient(['#FFFFFF', '#FFF4DE']), stroke('#8A5B38', 2.4))
  );
};

/** Glow around a stamp whose handbook points can be claimed. */
export const stampGlow = (width: number, height: number) =>
  path(perforated(width, height), '#FFE45C', stroke('#FFE45C', 15));

/** Sparkles over the silhouette of a stamp that can be revealed. */
export const stampGlints = () =>
  [
    [56, -80, 15],
    [-58, -6, 11],
    [60, 22, 9],
  ]
    .map(([x, y, size]) => at(x, y, sparkle(size, '#FFFFFF')))
    .join('');

/** Background of a stamp. It is white, so that it can be tinted in any colour. */
export const stampBackground = (width: number, height: number) => {
  const outline = boxOutline(2, 2, width - 4, height - 4, 8);
  return (
    path(outline, gradient(['#FFFFFF', '#D6D6D6'])) +
    clip(outline, at(width / 2, height * 0.47, rays(width + 16, 14, '#FFFFFF', 0.55))) +
    path(outline, 'none', ink(3.5))
  );
};

/** Postmark with a paw. */
export const postmark = () => {
  const wave = (y: number) => `M46 ${y}q14 -10 28 0t28 0t28 0`;
  const ring = (radius: number, width: number) => circle(0, 0, radius, 'none', stroke('#4A2517', width));
  const waves = line([-22, -7, 8, 23].map(wave).join(''), '#4A2517', 4);
  return group(ring(42, 4) + ring(33, 2.5) + paw('#4A2517') + waves, { opacity: 0.5 });
};

/** Name plate at the lower edge of a stamp's picture. */
export const stampPlate = (width: number, height: number) =>
  path(`M0 0H${width}V${height - 8}a8 8 0 0 1 -8 8H8a8 8 0 0 1 -8 -8Z`, gradient(['#6B3A26', '#4A2517']));

/** Strip across the page that holds a row of stamps. */
export const stampRowStrip = (w: number) =>
  rect(0, 4, w, 50, 0, INK, { opacity: 0.16 }) +
  rect(0, 0, w, 50, 0, gradient(['#FFF3D6', '#F0D39C'])) +
  rect(0, 0, w, 2.6, 0, '#B98F5B') +
  rect(0, 47.4, w, 2.6, 0, '#B98F5B') +
  rect(0, 4.5, w, 3, 0, '#fff', { opacity: 0.9 });

/** Index tab. One end lies under the page. */
export const indexTab = (w: number, colors: GradientColors) =>
  rect(2, 7, w - 4, 76, 16, INK, { opacity: 0.25 }) + rect(2, 2, w - 4, 76, 16, gradient(colors), ink(4));

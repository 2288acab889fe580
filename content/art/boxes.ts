import { at, boxOutline, circle, clip, gradient, INK, ink, line, path, rect, stroke } from './core';
import { crown, sparkle } from './marks';
import {
  BUTTONS,
  type ButtonColor,
  CARD_LINE,
  CREAM,
  GOLD,
  type GradientColors,
  LEATHER,
  LEGENDARY_QUALITY,
  ORANGE_QUALITY,
  PANEL_COLOR,
  PANEL_LINE,
  PROGRESS_TRACK_COLOR,
  QUALITIES,
  WINDOWS,
} from './palette';

// This file draws frames and panels of any size. Each fills the box from 0, 0 to w, h, including its outline and
// shadow.

/** Box with an outline. Its shadow lies `drop` lower. */
const outlinedBox = (
  w: number,
  h: number,
  radius: number,
  fill: string,
  width: number,
  drop: number,
  shadowOpacity = 0.25,
) => {
  const halfOutlineWidth = width / 2;
  const size = [w - width, h - width - drop, radius] as const;
  return (
    rect(halfOutlineWidth, halfOutlineWidth + drop, ...size, INK, { opacity: shadowOpacity }) +
    rect(halfOutlineWidth, halfOutlineWidth, ...size, fill, ink(width))
  );
};

/** Highlight along the upper edge. */
const highlight = (w: number, inset: number, y: number, height: number, opacity: number, color = '#fff') =>
  rect(inset, y, w - 2 * inset, height, height / 2, color, { opacity });

const innerLine = (w: number, h: number, inset: number, radius: number, color: string, opacity: number) =>
  rect(inset, inset, w - 2 * inset, h - 2 * inset, radius, 'none', { ...stroke(color, 3), opacity });

/** Window frame. Its colours change only in the middle, because the picture is stretched there to fit large windows. */
export function windowFrame(w: number, h: number, color: keyof typeof WINDOWS) {
  const { frame, line: light } = WINDOWS[color];
  const inner = h - 10;
  const fadingColors = ([top, bottom]: GradientColors) =>
    gradient([
      [50 / h, top],
      [1 - 60 / h, bottom],
    ]);
  return (
    outlinedBox(w, h, 38, fadingColors(frame), 5, 10, 0.35) +
    innerLine(w, inner, 8.5, 32, light, 0.75) +
    rect(20.5, 20.5, w - 41, inner - 41, 24, fadingColors(CREAM), ink(4)) +
    innerLine(w, inner, 24.5, 20, '#fff', 0.8)
  );
}

/** Upper corners of a window frame. They are drawn over scenes that fill the window. */
export function windowCorners(w: number) {
  const corner = clip('M22 22H44.5V22.5A22 22 0 0 0 22.5 44.5H22Z', windowFrame(w, 200, 'teal'));
  return corner + at(w, 0, corner, [-1, 1]);
}

export const titlePlate = (w: number, h: number, colors: GradientColors = ['#F2583C', '#C4301F'], light = '#FFD76A') =>
  outlinedBox(w, h, 26, gradient(colors), 5, 6) +
  rect(9.5, 9.5, w - 19, h - 25, 20, 'none', stroke(light, 3)) +
  highlight(w, 22, 13, 4, 0.35);

/** Flat, recessed area inside a window. */
export const panel = (w: number, h: number, radius = 18) =>
  rect(1.5, 1.5, w - 3, h - 3, radius - 1.5, PANEL_COLOR, stroke(PANEL_LINE, 3));

/** Panel with an outline, used below a row of tabs. */
export const outlinedPanel = (w: number, h: number) => rect(2, 2, w - 4, h - 4, 18, PANEL_COLOR, ink(4));

/** Raised row or tile. */
export const card = (w: number, h: number, colors: GradientColors = ['#FFFFFF', '#FFF3D9'], edge = CARD_LINE) =>
  rect(1.5, 6.5, w - 3, h - 8, 18, edge, stroke(edge, 3)) +
  rect(1.5, 1.5, w - 3, h - 8, 18, gradient(colors), stroke(edge, 3));

/** Cream-coloured panel that is shown over a scene. */
export const creamPanel = (w: number, h: number) =>
  outlinedBox(w, h, 28, gradient(['#FFF9E8', '#FAE2B4']), 4, 5) + innerLine(w, h - 5, 9, 22, '#fff', 0.7);

/** Horizontal bar. If `radius` is half the height, both ends are round. */
export const bar = (w: number, h: number, radius: number, colors: GradientColors, light = 0.35) =>
  outlinedBox(w, h, radius, gradient(colors), 3.5, 4) + highlight(w, radius * 0.8, 6, 3.5, light);

export function button(w: number, h: number, color: ButtonColor) {
  const { face, lip, edge } = BUTTONS[color];
  const isSmall = h < 70;
  const [radius, outlineWidth, thickness] = isSmall ? [18, 3.4, 6] : [24, 4, 8];
  return (
    outlinedBox(w, h, radius, lip, outlineWidth, 5, 0.22) +
    rect(
      outlineWidth,
      outlineWidth,
      w - 2 * outlineWidth,
      h - 5 - thickness - 2 * outlineWidth,
      radius - 2,
      gradient(face),
    ) +
    highlight(w, isSmall ? 9 : 11, outlineWidth + 3, isSmall ? 4 : 5, 0.9, edge)
  );
}

/** Tab with round upper corners. Its flat lower edge touches the panel. */
export function tab(w: number, h: number, isChosen: boolean) {
  const [radius, colors]: [number, GradientColors] = isChosen ? [18, GOLD] : [16, LEATHER];
  const outline = `M2 ${h - 2}V${radius + 2}a${radius} ${radius} 0 0 1 ${radius} ${-radius}H${w - radius - 2}a${radius} ${radius} 0 0 1 ${radius} ${radius}V${h - 2}Z`;
  return path(outline, gradient(colors), ink(4)) + highlight(w, 14, 7, 4, isChosen ? 0.8 : 0.16);
}

/** Tab that rises from the lower edge of the screen. */
export function bottomTab(w: number, h: number, isChosen: boolean) {
  const outline = `M2.5 ${h + 4}V32.5a30 30 0 0 1 30 -30H${w - 32.5}a30 30 0 0 1 30 30V${h + 4}Z`;
  const colors = isChosen ? ['#FFE57A', '#FBAE2C', '#EE8A20'] : ['#A0613D', '#64361F'];
  return (
    path(outline, gradient(colors), ink()) + rect(26, 9, w - 52, 5, 2.5, '#fff', { opacity: isChosen ? 0.75 : 0.25 })
  );
}

export const progressTrack = (w: number, h: number, outlineWidth = 3) =>
  rect(
    outlineWidth / 2,
    outlineWidth / 2,
    w - outlineWidth,
    h - outlineWidth,
    (h - outlineWidth) / 2,
    PROGRESS_TRACK_COLOR,
    ink(outlineWidth),
  );

export const progressFill = (w: number, h: number, colors: GradientColors) =>
  rect(0, 0, w, h, h / 2, gradient(colors)) + (h > 10 ? highlight(w, h * 0.34, 2.5, h * 0.2, 0.55) : '');

/**
 * Frame and background of an item in the colours of a quality, `size` wide and high. The shadow and the crown stick out
 * of this square.
 */
export function cell(quality: number, size: number) {
  const { frame, ground, line: edge } = QUALITIES[quality];
  const [radius, width] = size > 120 ? [28, 11] : [22, 9];
  const inner = [width, width, size - 2 * width, size - 2 * width, radius - 8] as const;
  const middle = size / 2;
  const light = path(`M0 0H${size * 0.63}L${size * 0.18} ${size}H0Z`, '#fff', {
    opacity: quality === LEGENDARY_QUALITY ? 0.16 : 0.2,
  });
  const glowDisc =
    quality >= ORANGE_QUALITY ? circle(middle, middle - 2, size * 0.34, '#FFF7C9', { opacity: 0.28 }) : '';
  return (
    rect(0, 5, size, size, radius, INK, { opacity: 0.25 }) +
    rect(0, 0, size, size, radius, gradient(frame), ink(4)) +
    rect(...inner, gradient(ground), stroke(edge, 2.5)) +
    clip(boxOutline(...inner), light + glowDisc + (quality === LEGENDARY_QUALITY ? glints(size) : '')) +
    highlight(size, radius * 0.6, 4.5, 4, 0.6) +
    (quality === LEGENDARY_QUALITY ? at(middle, -2, crown(), 0.2) : '')
  );
}

const glints = (size: number) =>
  [
    [0.18, 0.21, 8],
    [0.82, 0.32, 10],
    [0.21, 0.7, 6.5],
  ]
    .map(([x, y, radius]) => at(x * size, y * size, sparkle(radius)))
    .join('');

/** Ring around a selected cell of the given size. */
export const selectionRing = (size: number) =>
  rect(-5, -5, size + 10, size + 10, 26, 'none', ink(11)) +
  rect(-5, -5, size + 10, size + 10, 26, 'none', stroke('#FFF07A', 5.5));

/** Round button. Origin: the centre. */
export const roundButtonFace = (radius: number, colors: GradientColors, outlineWidth = 4) =>
  circle(0, 4, radius, INK, { opacity: 0.25 }) + circle(0, 0, radius, gradient(colors), ink(outlineWidth));

/** Speech bubble or call to action, with its tail at the lower left. */
export function bubble(w: number, h: number, colors: GradientColors) {
  const [radius, bodyBottom] = [16, h - 13];
  const outline =
    `M${radius + 2} 2H${w - radius - 2}a${radius} ${radius} 0 0 1 ${radius} ${radius}V${bodyBottom - radius}` +
    `a${radius} ${radius} 0 0 1 ${-radius} ${radius}H38L24 ${h - 2}L20 ${bodyBottom}H${radius + 2}` +
    `a${radius} ${radius} 0 0 1 ${-radius} ${-radius}V${radius + 2}a${radius} ${radius} 0 0 1 ${radius} ${-radius}Z`;
  return path(outline, gradient(colors), ink(3.5));
}

/** Background of a text input. */
export const editBox = (w: number, h: number) =>
  rect(1.5, 1.5, w - 3, h - 3, 14, '#FFFDF4', stroke(CARD_LINE, 3)) +
  line(`M14 5H${w - 14}`, '#DDB577', 3, { opacity: 0.45 });

/** White background for text in colours that need high contrast. */
export const whitePanel = (w: number, h: number) => rect(1.5, 1.5, w - 3, h - 3, 16, '#FFFFFF', stroke(PANEL_LINE, 3));

/** Dark background for light text. */
export const darkPlate = (w: number, h: number, radius: number, color = INK, opacity = 0.66) =>
  rect(0, 0, w, h, radius, color, { opacity });

/** Empty slot for an item. */
export const emptyItemSlot = (size: number) =>
  rect(2, 2, size - 4, size - 4, 22, '#E2C28C', stroke('#C39A5E', 4)) +
  line(`M22 8H${size - 22}`, '#8A5B38', 5, { opacity: 0.2 });

/** Colours of a vertical gradient, from the light upper edge to the darker lower one. */
export type GradientColors = readonly [string, string, ...string[]];

export const CREAM: GradientColors = ['#FFF6E2', '#FBE9C6'];
export const COCOA: GradientColors = ['#5A3020', '#42200F'];
export const LEATHER: GradientColors = ['#A0613D', '#7A4229'];
export const TEAL: GradientColors = ['#3CBBAE', '#1B7F7A'];
export const RED: GradientColors = ['#F2583C', '#C4301F'];
export const GOLD: GradientColors = ['#FFE98A', '#FDB93A'];
export const BRASS: GradientColors = ['#FFE88A', '#F7A823'];
export const STEEL: GradientColors = ['#FBFDFF', '#9FB1CD'];

/** Background colour of panels. */
export const PANEL_COLOR = '#F4DCAC';
/**
 * Colour of the lines on panels. It is lighter than `INK`, because only things that can be touched have dark outlines.
 */
export const PANEL_LINE = '#DDB577';
export const CARD_LINE = '#C9975A';
export const PROGRESS_TRACK_COLOR = '#4A2517';

/** Colours of window frames and of the light line inside them. */
export const WINDOWS = {
  teal: { frame: TEAL, line: '#8FEBDD' },
  leather: { frame: ['#A8623A', '#6E3822'], line: '#E0A070' },
  navy: { frame: ['#4D74C4', '#2A4689'], line: '#A9C6FF' },
  brass: { frame: ['#FFD765', '#D98A1F'], line: '#FFF3B0' },
} as const;

interface ButtonColors {
  face: GradientColors;
  lip: string;
  edge: string;
}

export const BUTTONS = {
  yellow: { face: ['#FFE26A', '#FDB022'], lip: '#D8781A', edge: '#FFF3B0' },
  green: { face: ['#B4E863', '#5FB83A'], lip: '#3A8430', edge: '#E2FFA8' },
  purple: { face: ['#D6A4FF', '#9457E0'], lip: '#6434AC', edge: '#F0D9FF' },
  blue: { face: ['#8FDCFF', '#3D9BE6'], lip: '#2469B4', edge: '#D3F3FF' },
  red: { face: ['#FF9C7D', '#E8492F'], lip: '#AE2A20', edge: '#FFD3BF' },
  brown: { face: ['#CF8F5C', '#8F5633'], lip: '#5E341E', edge: '#EBBE92' },
  grey: { face: ['#DCD8D2', '#ACA69E'], lip: '#7F7972', edge: '#F3F0EB' },
} satisfies Record<string, ButtonColors>;

export type ButtonColor = keyof typeof BUTTONS;

interface QualityColors {
  frame: GradientColors;
  ground: GradientColors;
  line: string;
  text: string;
}

/** Colours of the qualities: white, green, blue, purple, orange, red, legend. */
export const QUALITIES = [
  { frame: ['#F4F6FA', '#A9B2C2'], ground: ['#DDE3EC', '#B4BECE'], line: '#8593A8', text: '#FFFFFF' },
  { frame: ['#C5EE6A', '#5DA72C'], ground: ['#A5D95C', '#5E9E34'], line: '#3F7F1F', text: '#A2C636' },
  { frame: ['#9FE4FF', '#2E86D6'], ground: ['#74C3F4', '#2F77C4'], line: '#1E5FA8', text: '#84CBE9' },
  { frame: ['#F0B5FF', '#9A46D2'], ground: ['#CC86F2', '#7C3BBB'], line: '#6A2CA3', text: '#F788F0' },
  { frame: ['#FFD58A', '#F07F1C'], ground: ['#FFB458', '#DC6A1B'], line: '#B4510F', text: '#F47A5E' },
  { frame: ['#FFAFA2', '#D9262F'], ground: ['#F9716C', '#B81E33'], line: '#8E1526', text: '#FF6F77' },
  { frame: ['#FFF9B8', '#F5B414'], ground: ['#5B48C9', '#E2588F'], line: '#C77F10', text: '#FFF498' },
] satisfies QualityColors[];

export const ORANGE_QUALITY = 4;
export const LEGENDARY_QUALITY = 6;

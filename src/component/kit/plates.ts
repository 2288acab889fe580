import { component, componentRef, type NodeSpec } from '#engine/layout/kit';
import { frame, label, TEXT_COLORS, type TextStyle } from './basics';
import { type NodeOptions, withComponents } from './nodeHelpers';
import { row } from './rowAndColumn';

interface NamePlateOptions extends Omit<NodeOptions, 'size'> {
  height?: number;
  /** Padding at the left and right of the name. */
  padding?: number;
  background?: 'pill/cocoa' | 'panel/leather';
  style?: TextStyle;
}

/**
 * A name on a dark plate, so that coloured names are easy to read. The plate is as wide as the name, and hidden if the
 * name is empty.
 */
export const namePlate = (name: string, options: NamePlateOptions = {}): NodeSpec => {
  const { height = 42, padding = 18, background = 'pill/cocoa', style, ...nodeOptions } = options;
  return row(
    `${name}_ground`,
    { background, size: [0, height], padding: [padding, 0], align: 'none', ...nodeOptions },
    [label(name, '', { at: [0, 1], style: { size: 25, color: TEXT_COLORS.light, ...style } })],
  );
};

/** A short text on a dark plate. */
export const tag = (name: string, text: string, { size = [160, 44], ...nodeOptions }: NodeOptions = {}): NodeSpec =>
  frame(name, 'pill/dark', { ...nodeOptions, size }, [
    label(`lb_${name}`, text, { size: [size[0] - 28, size[1]], style: { size: 25, color: 0xd9fff6 } }),
  ]);

/** Remaining time on a dark plate. */
export const countdown = (name: string, { size = [150, 38], ...nodeOptions }: NodeOptions = {}): NodeSpec => {
  const pill = frame(name, 'pill/dark', { ...nodeOptions, size }, [
    label('time', '', { size: [size[0] - 20, size[1]], style: { size: 23, color: TEXT_COLORS.light } }),
  ]);
  return withComponents(pill, component('TimerComponent', { timeLabel: componentRef('Label', 'time') }));
};

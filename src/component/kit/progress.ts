import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, type Props } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { bindComponent, type NodeOptions, withComponents } from './nodeHelpers';

export interface ProgressOptions extends Omit<NodeOptions, 'size'> {
  size: [width: number, height: number];
  fill?: 'green' | 'gold' | 'red' | 'blue';
  /** Font size of the numbers on the bar. If missing, no numbers are shown. */
  textSize?: number;
}

const barFilling = ({ size: [width, height], fill = 'green' }: ProgressOptions): NodeSpec =>
  frame('filling', `bar/${fill}`, { at: [3 - width / 2, 0], size: [0, height - 6], anchor: [0, 0.5] });

const barBackground = (
  name: string,
  { size, fill, textSize, ...spot }: ProgressOptions,
  children: NodeSpec[],
): NodeSpec => {
  const bar = component('ProgressBar', { barSprite: componentRef('GameSprite', 'filling'), totalLength: size[0] - 6 });
  return withComponents(frame(name, 'bar/trough', { ...spot, size }, children), bar);
};

export function progressBar(
  name: string,
  { props, ...options }: ProgressOptions & { props?: Props<ComponentTypes['commonProgressBar']> },
): NodeSpec {
  const { size, textSize } = options;
  const style = { size: textSize, color: 0xffffff, outline: 3 };
  const text = textSize ? [label('text', '', { at: [0, 1], size, style })] : [];
  const bar = component('commonProgressBar', {
    progress: componentRef('ProgressBar', name),
    ...(textSize && { progressLb: componentRef('Label', 'text') }),
    ...props,
  });
  return withComponents(barBackground(name, options, [barFilling(options), ...text]), bar);
}

/**
 * A progress bar that is divided into sections. All sections have the same length, even if their ranges of values
 * differ.
 */
export const stageBar = (name: string, options: ProgressOptions): NodeSpec =>
  withComponents(
    barBackground(name, options, [barFilling(options)]),
    component('UnequalProgressBar', { progress: componentRef('ProgressBar', name) }),
  );

/** A ring-shaped progress bar with an outer radius of 104 pixels. */
export const progressRing = (
  name: string,
  spot: NodeOptions & { props?: Props<ComponentTypes['CircleProgressBar']> } = {},
): NodeSpec => {
  const { props, ...nodeOptions } = spot;
  const ring = node(name, { size: [220, 220], ...nodeOptions }, [
    sprite('trough', 'ring/trough'),
    node('mask', { size: [220, 220], components: [component('Mask')] }, [sprite('filling', 'ring/gold')]),
    label('progressLb', '', { style: { size: 30, color: 0xffffff, outline: 3.6 } }),
  ]);
  return bindComponent(ring, 'CircleProgressBar', { mask: 'Mask', progressLb: 'Label' }, { radius: 112, ...props });
};

import { node, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { frame, label, sprite } from './basics';
import { type Spot, wired, withParts } from './tree';

export interface ProgressOptions extends Omit<Spot, 'size'> {
  size: [width: number, height: number];
  fill?: 'green' | 'gold' | 'red' | 'blue';
  /** Without it the bar shows no numbers. */
  textSize?: number;
}

const filling = ({ size: [width, height], fill = 'green' }: ProgressOptions): Tree =>
  frame('filling', `bar/${fill}`, { at: [3 - width / 2, 0], size: [0, height - 6], anchor: [0, 0.5] });

const trough = (name: string, { size, fill, textSize, ...spot }: ProgressOptions, children: Tree[]): Tree => {
  const bar = part('ProgressBar', { barSprite: partRef('GameSprite', 'filling'), totalLength: size[0] - 6 });
  return withParts(frame(name, 'bar/trough', { ...spot, size }, children), bar);
};

export function progressBar(
  name: string,
  { props, ...options }: ProgressOptions & { props?: Props<Parts['commonProgressBar']> },
): Tree {
  const { size, textSize } = options;
  const style = { size: textSize, color: 0xffffff, outline: 3 };
  const text = textSize ? [label('text', '', { at: [0, 1], size, style })] : [];
  const bar = part('commonProgressBar', {
    progress: partRef('ProgressBar', name),
    ...(textSize && { progressLb: partRef('Label', 'text') }),
    ...props,
  });
  return withParts(trough(name, options, [filling(options), ...text]), bar);
}

/** A bar whose stages take equal lengths, however far apart their values lie. */
export const stageBar = (name: string, options: ProgressOptions): Tree =>
  withParts(
    trough(name, options, [filling(options)]),
    part('UnequalProgressBar', { progress: partRef('ProgressBar', name) }),
  );

/** A ring that fills; its outer radius is 104. */
export const progressRing = (name: string, spot: Spot & { props?: Props<Parts['CircleProgressBar']> } = {}): Tree => {
  const { props, ...place } = spot;
  const ring = node(name, { size: [220, 220], ...place }, [
    sprite('trough', 'ring/trough'),
    node('mask', { size: [220, 220], parts: [part('Mask')] }, [sprite('filling', 'ring/gold')]),
    label('progressLb', '', { style: { size: 30, color: 0xffffff, outline: 3.6 } }),
  ]);
  return wired(ring, 'CircleProgressBar', { mask: 'Mask', progressLb: 'Label' }, { radius: 112, ...props });
};

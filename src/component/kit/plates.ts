import { part, partRef, type Tree } from '#engine/layout/kit';
import { frame, ink, label } from './basics';
import { type Spot, withParts } from './tree';

/** A few words on a dark ground. */
export const tag = (name: string, text: string, { size = [160, 44], ...spot }: Spot = {}): Tree =>
  frame(name, 'pill/dark', { ...spot, size }, [
    label(`lb_${name}`, text, { size: [size[0] - 28, size[1]], style: { size: 25, color: 0xd9fff6 } }),
  ]);

/** The time left, on a dark pill. */
export const countdown = (name: string, { size = [150, 38], ...spot }: Spot = {}): Tree => {
  const pill = frame(name, 'pill/dark', { ...spot, size }, [
    label('time', '', { size: [size[0] - 20, size[1]], style: { size: 23, color: ink.light } }),
  ]);
  return withParts(pill, part('TimerComponent', { timeLabel: partRef('Label', 'time') }));
};

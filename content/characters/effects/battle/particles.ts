import { boneTracks, type Ease, type PoseStep } from '../../rig/action';
import type { Point } from '../../rig/figure';
import type { EffectPart } from '../effect';

export const DUST_COLOR = '#F0DCC0';

type Pose = Exclude<PoseStep[2], number>;

interface ParticleOptions {
  at?: Point;
  lean?: number;
  tint?: string;
  /** Easing of the movement from pose to pose. */
  ease?: Ease;
  /** Time at which the particle begins to fade out, as a ratio of its lifetime from 0 to 1. */
  fade?: number;
}

/** A particle: a drawing that is visible from one time to another and moves from pose to pose. */
export function particle(
  drawing: string,
  [from, until]: readonly [number, number],
  [start, ...others]: readonly [Pose, ...Pose[]],
  { ease = 'out', fade = 0.5, ...partOptions }: ParticleOptions = {},
): EffectPart {
  const length = until - from;
  const steps = others.map((pose, i): PoseStep => [from + (length * (i + 1)) / others.length, ease, pose]);
  const fadeStart = from + length * fade;
  return {
    drawing,
    ...partOptions,
    seen: [from, until],
    motion: boneTracks(until, [[from, 'jump', start], ...steps]),
    fade: [
      [0, 1],
      [fadeStart, 1, 'jump'],
      [until, 0, 'in'],
    ],
  };
}

/**
 * Points on an ellipse around (0, 0). `startAngle` is the angle of the first one in degrees, and `heightRatio` the
 * ratio of height to width.
 */
export const pointsOnEllipse = (count: number, radius: number, startAngle = 0, heightRatio = 1): Point[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = ((startAngle + (i * 360) / count) * Math.PI) / 180;
    return [Math.round(Math.cos(angle) * radius), Math.round(Math.sin(angle) * radius * heightRatio)];
  });

/** Particles that fly apart. */
export const scatterParticles = (
  drawing: string,
  [from, until]: readonly [number, number],
  targets: readonly Point[],
  { size = 1, turn = 60, ...partOptions }: ParticleOptions & { size?: number; turn?: number } = {},
): EffectPart[] =>
  targets.map(([x, y], i) =>
    particle(
      drawing,
      [from, until],
      [
        { x: x * 0.25, y: y * 0.25, grow: size * 0.7 },
        { x, y, grow: size * (i % 2 ? 0.55 : 0.8), turn: i % 2 ? turn : -turn },
      ],
      partOptions,
    ),
  );

interface StreamOptions extends ParticleOptions {
  count: number;
  /** Maximum horizontal distance of a particle from the middle. */
  width: number;
  /** Heights at which a particle starts and ends. */
  heightRange: readonly [fromY: number, toY: number];
  /** Lifetime of a particle, in seconds. */
  lifetime: number;
  size?: number;
  start?: number;
}

/** Particles that rise or sink one after another. The last one disappears at `end`, in seconds. */
export function particleStream(drawing: string, end: number, options: StreamOptions): EffectPart[] {
  const { count, width, heightRange, lifetime, size = 1, start = 0, ...partOptions } = options;
  return Array.from({ length: count }, (_, i) => {
    const from = start + ((end - start - lifetime) * i) / Math.max(1, count - 1);
    // Horizontal position of the particle. Multiples of the golden ratio spread the particles, so that none starts
    // directly above another.
    const x = width * (((i * 0.618 + 0.2) % 1) * 2 - 1);
    const grow = size * (i % 2 ? 0.8 : 1);
    return particle(
      drawing,
      [from, from + lifetime],
      [
        { x, y: heightRange[0], grow: grow * 0.5 },
        { x, y: (heightRange[0] + heightRange[1]) / 2, grow },
        { x, y: heightRange[1], grow: grow * 0.8 },
      ],
      { ease: 'linear', ...partOptions },
    );
  });
}

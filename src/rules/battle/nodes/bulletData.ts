import type { AudioConfig } from '#define/AudioConfig';
import { EFFECT_DEFAULTS } from './effectData';

/** Fields that all kinds of bullets share, with their defaults. */
export const BULLET_DEFAULTS = {
  /** Fields of the effect that is shown for the flight or the hit. */
  ...EFFECT_DEFAULTS,
  /** Whether all targets share one effect. */
  IsAoe: false,
  /** Duration of the flight in seconds. */
  Duration: 0,
  /** Whether the node applies the results of the skill. If false, the node ends when the flight ends. */
  IsTriggerAffect: true,
  /** Seconds from the end of the flight to the first hit. */
  HitDelay: 0,
  /** Relative weight of each hit. The length is the number of hits. */
  Split: [1] as readonly number[],
  TriggerInterval: 0,
  /** Which of the skill's effects the node applies, counted from 1. 0 stands for all effects. */
  AffectId: 0,
  IsHitback: false,
  HitbackDistance: 30,
  HitbackTime: 0.08,
  HitbackDelayTime: 0.04,
  HitbackBackTime: 0.14,
  Sound: '' as AudioConfig | '',
  /** Camera shake: seconds, amplitude, count and fading. Empty for none. */
  Shake: [] as readonly number[],
};
export type BulletData = typeof BULLET_DEFAULTS;

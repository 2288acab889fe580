import type { AudioConfig } from '#define/AudioConfig';
import { EFFECT } from './effectData';

/** What all kinds of bullets have in common. */
export const BULLET = {
  /** The effect flies or strikes. */
  ...EFFECT,
  /** One effect for all targets. */
  IsAoe: false,
  /** Seconds of flight. */
  Duration: 0,
  /** Without it the node is over when the flight is. */
  IsTriggerAffect: true,
  /** Seconds from the end of the flight to the first blow. */
  HitDelay: 0,
  /** The weight of each blow: one number, one blow. */
  Split: [1] as readonly number[],
  TriggerInterval: 0,
  /** Which effect of the skill it brings, from 1 on; 0 for all. */
  AffectId: 0,
  IsHitback: false,
  HitbackDistance: 30,
  HitbackTime: 0.08,
  HitbackDelayTime: 0.04,
  HitbackBackTime: 0.14,
  Sound: '' as AudioConfig | '',
  /** Four numbers for the camera; empty for none. */
  Shake: [] as readonly number[],
};
export type BulletData = typeof BULLET;

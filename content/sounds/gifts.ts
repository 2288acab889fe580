/*
 * Maps each gift to a list of tones with staggered starts, so that one sound can follow several
 * stages. Leading dots in a note sequence act as a delay: in GiftCar, eight dots at 0.12 seconds
 * put the first chord at 0.96.
 */
import { AudioConfig as Sound } from '#define/AudioConfig';
import { bark, noteSequence, type SoundEffects, thump } from './soundElements';

/**
 * Seconds at which the thumps fall. A rising tone starts 0.45 seconds before each, so the first
 * begins at 0.65 - 0.45 = 0.2. With a time below 0.45 its start would be negative, and mixTones
 * would lose the part before zero.
 */
const BANG_TIMES = [0.65, 1, 1.35];

/** Gifts from the viewers of a live stream. The sounds are timed to match the gifts' animations. */
export const GIFT_SOUNDS = {
  [Sound.GiftKiss]: [
    { at: 0.5, length: 0.6, pitch: [600, 2600], timbre: 'noise', volume: 0.5, attack: 0.3 },
    { at: 0.5, length: 0.6, pitch: [220, 760], timbre: 'soft', attack: 0.1, sustained: true },
    { at: 1.12, length: 0.08, pitch: [700, 1500], timbre: 'soft' },
  ],
  [Sound.GiftFlowers]: [...noteSequence('. . . C5 E5 G5 C6', 0.08, 'pluck'), ...bark(560, 0.95), ...bark(700, 1.15)],
  [Sound.GiftFireworks]: BANG_TIMES.flatMap((at) => [
    { at: at - 0.45, length: 0.45, pitch: [700, 2300], timbre: 'pure', volume: 0.25, attack: 0.1 } as const,
    { ...thump(), at },
    { at, length: 0.6, pitch: [4200, 1200], timbre: 'noise', volume: 0.7 } as const,
  ]),
  [Sound.GiftCar]: [
    { length: 0.5, pitch: [150, 90], timbre: 'brass', attack: 0.2 },
    { at: 0.38, length: 0.3, pitch: [2600, 2100], timbre: 'noise', volume: 0.5 },
    ...noteSequence('. . . . . . . . F4+A4 . F4+A4', 0.12, 'reed', 1),
    { at: 1.5, length: 0.75, pitch: [80, 300], timbre: 'brass', attack: 0.3 },
  ],
  [Sound.GiftRocket]: [
    { at: 0.4, length: 0.9, pitch: [260, 520], timbre: 'noise', volume: 0.6, attack: 0.5 },
    { at: 1.3, length: 1, pitch: [500, 3600], timbre: 'noise', attack: 0.15 },
    { at: 1.3, length: 0.9, pitch: [70, 240], timbre: 'pure', attack: 0.1 },
  ],
} satisfies Partial<SoundEffects>;

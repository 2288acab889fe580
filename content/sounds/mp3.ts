import { Mp3Encoder } from '@breezystack/lamejs';
import type { Recording } from './synth';

/** Kilobits a second. */
const DENSITY = 64;
/** Seconds for which music that is repeated goes on beyond its end: the engine's loudspeaker says why. */
const OVERLAP = 0.3;

/** Packs music that begins anew at its end. */
export function encodeMp3({ rate, left, right }: Recording): Uint8Array {
  const encoder = new Mp3Encoder(2, rate, DENSITY);
  const [a, b] = [left, right].map((samples) =>
    Int16Array.from(
      { length: samples.length + Math.round(OVERLAP * rate) },
      (_, i) => samples[i % samples.length] * 32767,
    ),
  );
  return Buffer.concat([encoder.encodeBuffer(a, b), encoder.flush()].map((bytes) => Uint8Array.from(bytes)));
}

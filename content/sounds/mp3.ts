import { Mp3Encoder } from '@breezystack/lamejs';
import { mixTones, type Recording } from './synth';

/** Kilobits per second. */
const BIT_RATE = 40;
/**
 * Seconds of the beginning that are repeated after the end of the music. The comment on `loopRange` in the audio engine
 * explains why.
 */
const LOOP_OVERLAP = 0.3;

export const encodeMusic = (...music: Parameters<typeof mixTones>): Uint8Array => encodeMp3(mixTones(...music));

/** Encodes music that repeats. It is mono to save memory, because phones keep several minutes of it uncompressed. */
function encodeMp3({ rate, left, right }: Recording): Uint8Array {
  const encoder = new Mp3Encoder(1, rate, BIT_RATE);
  const length = left.length + Math.round(LOOP_OVERLAP * rate);
  const sampleAt = (i: number) => (left[i % left.length] + right[i % left.length]) / 2;
  const samples = Int16Array.from({ length }, (_, i) => sampleAt(i) * 32767);
  return Buffer.concat([encoder.encodeBuffer(samples), encoder.flush()].map((bytes) => Uint8Array.from(bytes)));
}

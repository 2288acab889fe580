/*
 * Checks the path from score to file: parsing notes, mixing them into samples and writing the WAV
 * bytes.
 */
import { expect, test } from 'vitest';
import { frequencyOf, parseMelody } from './notes';
import { encodeWav, mixTones } from './synth';

test('a line of music gives each note its pitch, start and length', () => {
  expect(frequencyOf('A4')).toBe(440);
  expect(frequencyOf('C5')).toBeCloseTo(523.25, 1);
  // The chord is word 3, as the bar line doesn't count, so it starts at 3 * 0.5 = 1.5 seconds.
  const tones = parseMelody('A4 - . | C5+A4', 0.5, { ring: 2 });
  expect(tones.map(({ at, length, pitch }) => [at, length, Math.round(Number(pitch))])).toEqual([
    [0, 2, 440],
    [1.5, 1, 523],
    [1.5, 1, 440],
  ]);
});

test("a tone that exceeds the music's length continues at the beginning, and the volume is limited", () => {
  // The tone runs from 0.9 to 1.3 seconds in a recording of 1 second, so it wraps around and fills
  // the first 0.3.
  const { left: samples } = mixTones([{ at: 0.9, length: 0.4, pitch: 220, sustained: true, volume: 9 }], 8000, 1);
  const maxVolume = (from: number, to: number) => Math.max(...samples.slice(from * 8000, to * 8000).map(Math.abs));
  expect(maxVolume(0, 0.2)).toBeGreaterThan(0.5);
  expect(maxVolume(0.4, 0.8)).toBe(0);
  expect(maxVolume(0, 1)).toBeLessThan(1);
});

test('a WAV file has the right sizes in its header, followed by the samples', () => {
  const wav = Buffer.from(encodeWav({ rate: 8000, left: Float32Array.of(0, 1, -1), right: new Float32Array(3) }));
  // Three samples of 2 bytes follow a header of 44, and the size at byte 4 leaves out the first 8.
  expect([wav.length, wav.readUInt32LE(4), wav.readUInt32LE(24), wav.readUInt32LE(40)]).toEqual([50, 42, 8000, 6]);
  expect([44, 46, 48].map((at) => wav.readInt16LE(at))).toEqual([0, 32767, -32767]);
});

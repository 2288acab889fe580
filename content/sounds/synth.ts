/** A single sound. Times are in seconds, pitches in hertz. */
export interface Tone {
  /** Start of the sound; 0 by default. */
  at?: number;
  length: number;
  /** One pitch, or a glide from one to another. Noise with a higher pitch sounds brighter. */
  pitch: number | readonly [from: number, to: number];
  timbre?: keyof typeof HARMONICS_BY_TIMBRE | 'noise';
  volume?: number;
  /** Seconds in which the volume rises. After that, the volume falls until the end of the sound. */
  attack?: number;
  /** From -1 (left) to 1 (right). */
  pan?: number;
  /** Whether the sound stays loud until shortly before its end. */
  sustained?: boolean;
}

/** Volume of each harmonic, starting with the fundamental. */
const HARMONICS_BY_TIMBRE = {
  pure: [1],
  soft: [1, 0, 0.11, 0, 0.04],
  pluck: [1, 0.5, 0.3, 0.16, 0.1, 0.05],
  reed: [1, 0.3, 0.5, 0.2, 0.3, 0.1, 0.15],
  brass: [1, 0.8, 0.6, 0.45, 0.32, 0.22, 0.14, 0.1],
  bell: [1, 0, 0.5, 0, 0, 0.25, 0, 0, 0.1],
};

export interface Recording {
  rate: number;
  left: Float32Array;
  right: Float32Array;
}

export const durationOf = (tones: readonly Tone[]) => Math.max(...tones.map(({ at = 0, length }) => at + length));

/** Mixes tones. Sound beyond `length` is added to the beginning, so that music can repeat without a gap. */
export function mixTones(tones: readonly Tone[], rate: number, length = durationOf(tones)): Recording {
  const [left, right] = [0, 1].map(() => new Float32Array(Math.round(length * rate)));
  // A tune repeats the same notes, so each sound is only computed once.
  const sounds = new Map<string, Float32Array>();
  for (const { at = 0, volume = 1, pan = 0, ...tone } of tones) {
    const key = JSON.stringify(tone);
    const sound = sounds.get(key) ?? renderTone(tone, rate);
    sounds.set(key, sound);
    const start = Math.round(at * rate);
    for (let i = 0; i < sound.length; i++) {
      const sampleIndex = (start + i) % left.length;
      left[sampleIndex] += sound[i] * volume * Math.min(1, 1 - pan);
      right[sampleIndex] += sound[i] * volume * Math.min(1, 1 + pan);
    }
  }
  const peakVolumeOf = (samples: Float32Array) => samples.reduce((max, value) => Math.max(max, Math.abs(value)), 0.01);
  const peakVolume = Math.max(peakVolumeOf(left), peakVolumeOf(right));
  // Reduces the loudest peaks, so that the rest of the music can be louder.
  const round = (value: number) => Math.tanh((value / peakVolume) * 1.8) * 0.9;
  return { rate, left: left.map(round), right: right.map(round) };
}

function renderTone(tone: Tone, rate: number): Float32Array {
  const { length, pitch, timbre = 'soft' } = tone;
  const [from, to] = typeof pitch === 'number' ? [pitch, pitch] : pitch;
  const sound = new Float32Array(Math.round(length * rate));
  const voice = timbre === 'noise' ? createNoise() : createHarmonics(HARMONICS_BY_TIMBRE[timbre], rate);
  for (let i = 0; i < sound.length; i++) {
    const hertz = from === to ? from : from * (to / from) ** (i / sound.length);
    sound[i] = voice(hertz / rate) * volumeAt(tone, i / rate);
  }
  return sound;
}

function volumeAt({ length, attack = 0.004, sustained }: Tone, time: number) {
  if (time < attack) return time / attack;
  const remainingRatio = (length - time) / (length - attack);
  return sustained ? Math.min(1, remainingRatio * 5) : remainingRatio ** 2.5;
}

function createHarmonics(harmonicVolumes: readonly number[], rate: number) {
  let phase = 0;
  return (step: number) => {
    phase += step;
    let sum = 0;
    // Leaves out harmonics that are too high for the sample rate. They would be heard as wrong tones.
    const audibleHarmonicCount = Math.min(harmonicVolumes.length, Math.floor(rate / 2.2 / (step * rate)));
    for (let i = 0; i < audibleHarmonicCount; i++) {
      // The harmonics have different phases, so that they don't add up to a peak.
      if (harmonicVolumes[i] > 0) sum += harmonicVolumes[i] * Math.sin(2 * Math.PI * phase * (i + 1) + i * i);
    }
    return sum;
  };
}

/** Always produces the same noise, so that builds are reproducible. */
function createNoise() {
  let seed = 1;
  let smoothedNoise = 0;
  return (step: number) => {
    seed = (Math.imul(seed, 1103515245) + 12345) & 0x7fffffff;
    smoothedNoise += (seed / 0x40000000 - 1 - smoothedNoise) * Math.min(1, step * 2 * Math.PI);
    return smoothedNoise * 1.6;
  };
}

/** Writes a WAV file with one channel of 16 bits. */
export function encodeWav({ rate, left: samples }: Recording, volume = 1): Uint8Array {
  const data = Buffer.alloc(44 + samples.length * 2);
  data.write('RIFF', 0, 'latin1');
  data.writeUInt32LE(data.length - 8, 4);
  data.write('WAVEfmt ', 8, 'latin1');
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20); // uncompressed samples
  data.writeUInt16LE(1, 22); // number of channels
  data.writeUInt32LE(rate, 24);
  data.writeUInt32LE(rate * 2, 28);
  data.writeUInt16LE(2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36, 'latin1');
  data.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((value, i) => {
    data.writeInt16LE(Math.round(value * volume * 32767), 44 + i * 2);
  });
  return data;
}

import type { Page } from 'playwright-core';
import { AudioConfig } from '#define/AudioConfig';

/**
 * Script that records which sounds the page starts, and when. It can also mix the recorded sounds without waiting for
 * their real duration.
 */
const RECORDING_SCRIPT = `(() => {
  const files = new Map();
  const starts = [];
  const targets = new Map();

  const { decodeAudioData } = BaseAudioContext.prototype;
  BaseAudioContext.prototype.decodeAudioData = async function (bytes) {
    const name = nameOf(new Uint8Array(bytes.slice()));
    const buffer = await decodeAudioData.call(this, bytes);
    files.set(buffer, name);
    return buffer;
  };
  const { connect } = AudioNode.prototype;
  AudioNode.prototype.connect = function (target) {
    targets.set(this, target);
    return connect.call(this, target);
  };
  const { start } = AudioBufferSourceNode.prototype;
  AudioBufferSourceNode.prototype.start = function (when, offset) {
    starts.push({ source: this, at: this.context.currentTime });
    return start.call(this, when, offset);
  };

  /** The assets know which file has those bytes. */
  function nameOf(bytes) {
    const AudioClip = ClassUtils.getClass('AudioClip');
    const resources = ClassUtils.getClass('ResourceManager').sInstance;
    return ${JSON.stringify(Object.values(AudioConfig))}.find((name) => {
      const clip = resources.getLoaded('resources/audio/sound/' + name, AudioClip);
      return clip?.bytes.length === bytes.length && clip.bytes.every((byte, i) => byte === bytes[i]);
    });
  }

  /** The same node in another context, with all that it leads to. */
  function copy(node, context, copies) {
    if (node === node.context.destination) return context.destination;
    if (copies.has(node)) return copies.get(node);
    const twin = new node.constructor(context);
    copies.set(node, twin);
    for (const key in node) {
      if (node[key] instanceof AudioParam) twin[key].value = node[key].value;
      else if (/^(buffer|loop\\w*)$/.test(key)) twin[key] = node[key];
    }
    connect.call(twin, copy(targets.get(node), context, copies));
    return twin;
  }

  window.ear = {
    names: () => starts.map(({ source }) => files.get(source.buffer) ?? 'music'),
    async peak() {
      const [first] = starts;
      const last = starts[starts.length - 1];
      const rate = first.source.context.sampleRate;
      const context = new OfflineAudioContext(1, Math.ceil((last.at - first.at + 2) * rate), rate);
      const copies = new Map();
      for (const { source, at } of starts) start.call(copy(source, context, copies), at - first.at);
      const mix = await context.startRendering();
      return mix.getChannelData(0).reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
    },
  };
})()`;

/** Records the sounds that a page plays, starting with the next load of the page. */
export class AudioRecorder {
  private reportedCount = 0;

  private constructor(private readonly page: Page) {}

  static async install(page: Page): Promise<AudioRecorder> {
    await page.addInitScript(RECORDING_SCRIPT);
    return new AudioRecorder(page);
  }

  /** Returns the names of the sounds that have started since the last call. */
  async takeNewSounds(): Promise<string[]> {
    const names = await this.page.evaluate<string[]>('ear.names()');
    const newNames = names.slice(this.reportedCount);
    this.reportedCount = names.length;
    return newNames;
  }

  /** Returns the highest volume in the mix of all sounds. 1 is full scale. */
  measurePeakVolume(): Promise<number> {
    return this.page.evaluate('ear.peak()');
  }
}

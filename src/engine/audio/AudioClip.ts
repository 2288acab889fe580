import { Asset } from '../assets/Asset';
import { assets } from '../assets/AssetStore';
import { RefClass } from '../base/ClassUtils';

/** An encoded sound file. It is decoded when it is first played. */
@RefClass
export class AudioClip extends Asset {
  constructor(readonly bytes: Uint8Array) {
    super();
  }
}

const SUFFIXES = ['.mp3', '.wav'];

assets.register(AudioClip, async (bundle, path) => {
  const file = SUFFIXES.map((suffix) => path + suffix).find((name) => bundle.has(name));
  return new AudioClip(await bundle.bytes(file ?? path));
});

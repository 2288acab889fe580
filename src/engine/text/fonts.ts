/*
 * Teaches the asset store to make a Font from a path without extension. A .fnt file is tried first
 * and takes its letters from the picture of the same path; otherwise the .ttf file is used.
 */
import { assets } from '../assets/AssetStore';
import { SpriteFrame } from '../assets/SpriteFrame';
import { BitmapFont } from './BitmapFont';
import { Font } from './Font';
import { SystemFont } from './SystemFont';

/** Default font of all texts. */
export const defaultFont = new SystemFont(
  "'PingFang SC', 'Microsoft YaHei', 'Noto Sans CJK SC', 'Noto Sans SC', 'Source Han Sans SC', sans-serif",
);

assets.register(Font, async (bundle, path, store) => {
  if (bundle.has(`${path}.fnt`)) {
    const picture = await store.load(bundle.name, path, SpriteFrame);
    const font = new BitmapFont(await bundle.text(`${path}.fnt`), picture);
    font.dependencies = [picture];
    return font;
  }
  const bytes = await bundle.bytes(`${path}.ttf`);
  const name = `${bundle.name}/${path}`;
  // The default families follow the loaded one, so letters missing in the file still appear.
  const family = `'${name}', ${defaultFont.family}`;
  if (typeof document === 'undefined') return new SystemFont(family);
  const face = await new FontFace(name, new Uint8Array(bytes)).load();
  document.fonts.add(face);
  return new SystemFont(family, face);
});

import { RefClass } from '#engine/base/ClassUtils';
import { Font } from '#engine/text/Font';
import { Label } from '#engine/text/Label';
import { ResourceManager } from '../resource/ResourceManager';
import { AssetSlot } from './AssetSlot';
import { withSource } from './withSource';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameLabel: GameLabel;
  }
}

/** A label whose font is named by its path. Uses the default font if the path is empty, and while the font loads. */
@RefClass
export class GameLabel extends withSource<Font, typeof Label>(Label) {
  protected readonly assetSlot = new AssetSlot<Font>(
    {
      find: (path) => ResourceManager.sInstance.getLoaded(withoutExtension(path), Font),
      load: (path, done) => ResourceManager.sInstance.load(withoutExtension(path), Font, done),
    },
    (error) => {
      this.font = error ? null : this.assetSlot.asset;
      if (error) this.assetSlot.setAsset(null);
    },
  );

  override get source(): string {
    return super.source;
  }

  override set source(source: string) {
    super.source = source;
    if (source) return;
    this.assetSlot.clear();
    this.font = null;
  }

  protected get shownAsset(): Font | null {
    return this.font;
  }
}

const withoutExtension = (path: string): string => path.split(/\.ttf|\.fnt/, 1)[0];

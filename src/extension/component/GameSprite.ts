import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { Sprite } from '#engine/sprite/Sprite';
import { AssetSlot, assetSourceOf } from './AssetSlot';
import { withFlip } from './withFlip';
import { withSource } from './withSource';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameSprite: GameSprite;
  }
}

/** Sprite whose picture is given by a path or an https address. */
@RefClass
export class GameSprite extends withFlip(withSource<SpriteFrame, typeof Sprite>(Sprite)) {
  private _genMipmaps = false;

  protected readonly assetSlot = new AssetSlot<SpriteFrame>(assetSourceOf(SpriteFrame), (error) =>
    this.onComplete(error, this.assetSlot.asset),
  );

  override get spriteFrame(): SpriteFrame | null {
    return super.spriteFrame;
  }

  override set spriteFrame(frame: SpriteFrame | null) {
    super.spriteFrame = frame;
    if (this.enabledInHierarchy) this.assetSlot.setAsset(frame);
  }

  protected get shownAsset(): SpriteFrame | null {
    return this.spriteFrame;
  }

  get genMipmaps(): boolean {
    return this._genMipmaps;
  }

  set genMipmaps(genMipmaps: boolean) {
    this._genMipmaps = genMipmaps;
    this.applyMipmaps();
  }

  /** If the picture can't be loaded, the previous one stays. */
  onComplete(error: Error | null, frame: SpriteFrame | null): void {
    if (!error) this.spriteFrame = frame;
    this.applyMipmaps();
  }

  private applyMipmaps(): void {
    if (this._genMipmaps) this.spriteFrame?.makeMipmaps();
  }
}

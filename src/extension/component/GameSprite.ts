import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { Sprite } from '#engine/sprite/Sprite';
import { AssetSlot } from './AssetSlot';

declare module '#engine/layout/Parts' {
  interface Parts {
    GameSprite: GameSprite;
  }
}

/** A picture named by path or https address; several changes in one frame load only the last one. */
@RefClass
export class GameSprite extends Sprite {
  private _source = '';
  private _scale = 1;
  private _isFlipX = false;
  private _genMipmaps = false;
  private readonly slot = new AssetSlot(SpriteFrame, (error) => this.onComplete(error, this.slot.asset));

  get source(): string {
    return this._source;
  }

  set source(source: string) {
    if (this._source === source && source !== '') return;
    this._source = source ?? '';
    this.slot.load(this._source);
  }

  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    this._scale = scale;
    this.node.setScale(this._isFlipX ? -scale : scale, scale);
  }

  get isFlipX(): boolean {
    return this._isFlipX;
  }

  set isFlipX(isFlipX: boolean) {
    this._isFlipX = isFlipX;
    this.scale = this._scale;
  }

  get genMipmaps(): boolean {
    return this._genMipmaps;
  }

  set genMipmaps(genMipmaps: boolean) {
    this._genMipmaps = genMipmaps;
    this.applyMipmaps();
  }

  /** A picture that can't be loaded leaves the one before in its place. */
  onComplete(error: Error | null, frame: SpriteFrame | null): void {
    if (!error) this.spriteFrame = frame;
    this.applyMipmaps();
  }

  protected override attach(): void {
    if (this.spriteFrame !== this.slot.asset) this.slot.hold(this.spriteFrame);
    this.slot.turn(true);
    super.attach();
  }

  protected override detach(): void {
    super.detach();
    this.slot.turn(false);
  }

  protected override dispose(): void {
    this.slot.clear();
  }

  private applyMipmaps(): void {
    const source = this.spriteFrame?.texture.source;
    if (!source || source.autoGenerateMipmaps === this._genMipmaps) return;
    source.autoGenerateMipmaps = this._genMipmaps;
    source.update();
  }
}

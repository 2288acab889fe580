import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';
import type { Sprite } from '../sprite/Sprite';

/**
 * The part of a bar that grows with the progress: the width or height of its node, or the visible part of its picture.
 */
export type ProgressMode = 'horizontal' | 'vertical' | 'filled';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    ProgressBar: ProgressBar;
  }
}

@RefClass
export class ProgressBar extends Component {
  private share = 0;
  private sprite: Sprite | null = null;
  private way: ProgressMode = 'horizontal';
  private length = 0;

  /** From 0 to 1. */
  get progress(): number {
    return this.share;
  }
  set progress(progress: number) {
    this.share = Math.min(1, Math.max(0, progress || 0));
    this.show();
  }

  get barSprite(): Sprite | null {
    return this.sprite;
  }
  set barSprite(sprite: Sprite | null) {
    this.sprite = sprite;
    this.show();
  }

  get mode(): ProgressMode {
    return this.way;
  }
  set mode(mode: ProgressMode) {
    this.way = mode;
    this.show();
  }

  /** Length of the full bar. Not needed in mode 'filled'. */
  get totalLength(): number {
    return this.length;
  }
  set totalLength(length: number) {
    this.length = length;
    this.show();
  }

  private show(): void {
    const { sprite, share: ratio, length } = this;
    if (!sprite) return;
    if (this.way === 'filled') sprite.fillRange = ratio;
    else if (this.way === 'horizontal') sprite.node.width = length * ratio;
    else sprite.node.height = length * ratio;
  }
}

import { RefClass } from '../base/ClassUtils';
import { Component } from '../scene/Component';
import type { Sprite } from '../sprite/Sprite';

/**
 * What grows with the progress: the width of the bar ('horizontal'), its height ('vertical'), or the visible part of
 * its picture ('filled').
 */
export type ProgressMode = 'horizontal' | 'vertical' | 'filled';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    ProgressBar: ProgressBar;
  }
}

@RefClass
export class ProgressBar extends Component {
  private ratio = 0;
  private sprite: Sprite | null = null;
  private currentMode: ProgressMode = 'horizontal';
  private fullLength = 0;

  /** From 0 to 1. */
  get progress(): number {
    return this.ratio;
  }
  set progress(progress: number) {
    this.ratio = Math.min(1, Math.max(0, progress || 0));
    this.updateBar();
  }

  get barSprite(): Sprite | null {
    return this.sprite;
  }
  set barSprite(sprite: Sprite | null) {
    this.sprite = sprite;
    this.updateBar();
  }

  get mode(): ProgressMode {
    return this.currentMode;
  }
  set mode(mode: ProgressMode) {
    this.currentMode = mode;
    this.updateBar();
  }

  /** Length of the full bar. Not needed in mode 'filled'. */
  get totalLength(): number {
    return this.fullLength;
  }
  set totalLength(length: number) {
    this.fullLength = length;
    this.updateBar();
  }

  private updateBar(): void {
    const { sprite, ratio, fullLength } = this;
    if (!sprite) return;
    if (this.currentMode === 'filled') sprite.fillRange = ratio;
    else if (this.currentMode === 'horizontal') sprite.node.width = fullLength * ratio;
    else sprite.node.height = fullLength * ratio;
  }
}

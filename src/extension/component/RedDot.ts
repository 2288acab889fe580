import type { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Component } from '#engine/scene/Component';
import type { Sprite } from '#engine/sprite/Sprite';

declare module '#engine/layout/Parts' {
  interface Parts {
    RedDot: RedDot;
  }
}

/** Seconds in which each dot nods once, and how long that takes at most. */
const period = 4;
const nodTime = 0.5;
const growth = 0.24;
const quietScale = 0.5;

/** All that show. */
const shown: RedDot[] = [];

/**
 * How a red dot calls: it nods from time to time, and never while another one does. On a yellow button, which calls by
 * itself, it is small and still.
 */
@RefClass
export class RedDot extends Component {
  /** What it sits on. */
  ground: Sprite | null = null;
  size = 1;
  private seen: SpriteFrame | null = null;
  private isQuiet = false;

  override update(): void {
    const { ground, node } = this;
    if (ground && ground.spriteFrame !== this.seen) {
      this.seen = ground.spriteFrame;
      this.isQuiet = /huang(se)?$/.test(this.seen?.name ?? '');
    }
    const scale = this.size * (this.isQuiet ? quietScale : 1 + growth * this.swing());
    if (node.scale !== scale) node.scale = scale;
  }

  protected override attach(): void {
    shown.push(this);
  }

  protected override detach(): void {
    shown.splice(shown.indexOf(this), 1);
  }

  /** From 0 to 1 and back, when its turn comes. */
  private swing(): number {
    const turn = period / shown.length;
    const since = (clock.now() / 1000 - shown.indexOf(this) * turn) % period;
    const length = Math.min(nodTime, turn);
    return since < length ? Math.sin((Math.PI * since) / length) : 0;
  }
}

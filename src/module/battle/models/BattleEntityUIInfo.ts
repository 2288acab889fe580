import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';

declare module '#engine/layout/Parts' {
  interface Parts {
    BattleEntityUIInfo: BattleEntityUIInfo;
  }
}

/** What hangs over a fighter: level, life and buffs. */
@RefClass
export class BattleEntityUIInfo extends BaseComponent {
  lb_level: Label | null = null;
  life: ProgressBar | null = null;
  node_top: Node | null = null;

  updateModle({ level, life, lifeMax }: BattleEntityData): void {
    if (this.lb_level) this.lb_level.string = String(level);
    if (this.life) this.life.progress = lifeMax > 0 ? Math.max(0, life) / lifeMax : 0;
  }

  /** `height` is that of the bone over the head. */
  updateTipPos(height: number): void {
    this.node_top?.setPosition(0, 0.6 * height);
  }

  updateBuff(_buffs: BattleEntityData['buffs']): void {}

  playDieAnimation(): void {
    this.node.active = false;
  }

  /** For the next unit. */
  impl(): void {
    this.node.active = true;
  }
}

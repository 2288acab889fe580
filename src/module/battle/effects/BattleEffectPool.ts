import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseProfiler } from '#extension/pool/BaseProfiler';
import { TimeMgr } from '#extension/time/TimeMgr';
import { BaseEffect } from './BaseEffect';

/** Seconds after which an unused effect is destroyed. */
const EFFECT_EXCEED_TIME = 60;
const CHECK_INTERVAL = 10;

interface PooledEffect {
  readonly effect: BaseEffect;
  /** Seconds since the effect was last used. */
  idle: number;
}

/** Keeps finished effects for reuse. */
@RefClass
export class BattleEffectPool extends BaseProfiler {
  static get Ins(): BattleEffectPool {
    return singleton(BattleEffectPool);
  }

  private spares: PooledEffect[] = [];
  private timer = 0;

  get(path: string): BaseEffect {
    const index = this.spares.findLastIndex(({ effect }) => effect.path === path);
    return index < 0 ? new BaseEffect(path) : this.spares.splice(index, 1)[0].effect;
  }

  giveBack(effect: BaseEffect): void {
    // The effect was destroyed together with its scene.
    if (!effect.root.isValid) {
      effect.recover();
      return;
    }
    effect.rest();
    this.spares.push({ effect, idle: 0 });
    this.timer ||= TimeMgr.Ins.callInterval(CHECK_INTERVAL, () => this.check());
  }

  clear(): void {
    for (const { effect } of this.spares) effect.recover();
    this.spares = [];
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
  }

  override freeMemory(): number {
    this.clear();
    return 0;
  }

  private check(): void {
    for (const pooled of this.spares) {
      pooled.idle += CHECK_INTERVAL;
      if (pooled.idle > EFFECT_EXCEED_TIME) pooled.effect.recover();
    }
    this.spares = this.spares.filter(({ idle: unusedSeconds }) => unusedSeconds <= EFFECT_EXCEED_TIME);
  }
}

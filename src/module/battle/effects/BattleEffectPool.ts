/*
 * Lends effects by path and takes them back when they end. `get` removes an effect from the pool,
 * so it has one user at a time, and `release` hides it and makes it available again. The first
 * release starts a repeating check that destroys effects left unused, and `clear` stops it.
 */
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
  unusedSeconds: number;
}

/** Keeps finished effects for reuse. */
@RefClass
export class BattleEffectPool extends BaseProfiler {
  static get Ins(): BattleEffectPool {
    return singleton(BattleEffectPool);
  }

  private pool: PooledEffect[] = [];
  private timer = 0;

  get(path: string): BaseEffect {
    // Takes the latest match, so that surplus older effects can reach the time limit.
    const index = this.pool.findLastIndex(({ effect }) => effect.path === path);
    return index < 0 ? new BaseEffect(path) : this.pool.splice(index, 1)[0].effect;
  }

  release(effect: BaseEffect): void {
    // The effect was destroyed together with its scene.
    if (!effect.root.isValid) {
      // Still needed to stop a pending load and uncache the prefab.
      effect.recover();
      return;
    }
    effect.hide();
    this.pool.push({ effect, unusedSeconds: 0 });
    this.timer ||= TimeMgr.Ins.callInterval(CHECK_INTERVAL, () => this.destroyUnused());
  }

  clear(): void {
    for (const { effect } of this.pool) effect.recover();
    this.pool = [];
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
  }

  override freeMemory(): number {
    this.clear();
    return 0;
  }

  private destroyUnused(): void {
    for (const pooled of this.pool) {
      // Counts a full interval even for an effect released just before the check. It goes at the
      // seventh check, as 60 isn't above the limit but 70 is.
      pooled.unusedSeconds += CHECK_INTERVAL;
      if (pooled.unusedSeconds > EFFECT_EXCEED_TIME) pooled.effect.recover();
    }
    this.pool = this.pool.filter(({ unusedSeconds }) => unusedSeconds <= EFFECT_EXCEED_TIME);
  }
}

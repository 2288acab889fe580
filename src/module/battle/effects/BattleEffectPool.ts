import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseProfiler } from '#extension/pool/BaseProfiler';
import { TimeMgr } from '#extension/time/TimeMgr';
import { BaseEffect } from './BaseEffect';

/** Seconds after which an unused effect is destroyed. */
const EFFECT_EXCEED_TIME = 60;
const CHECK = 10;

interface Spare {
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

  private spares: Spare[] = [];
  private timer = 0;

  get(path: string): BaseEffect {
    const at = this.spares.findLastIndex(({ effect }) => effect.path === path);
    return at < 0 ? new BaseEffect(path) : this.spares.splice(at, 1)[0].effect;
  }

  giveBack(effect: BaseEffect): void {
    // The effect was destroyed together with its scene.
    if (!effect.root.isValid) {
      effect.recover();
      return;
    }
    effect.rest();
    this.spares.push({ effect, idle: 0 });
    this.timer ||= TimeMgr.Ins.callInterval(CHECK, () => this.check());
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
    for (const spare of this.spares) {
      spare.idle += CHECK;
      if (spare.idle > EFFECT_EXCEED_TIME) spare.effect.recover();
    }
    this.spares = this.spares.filter(({ idle }) => idle <= EFFECT_EXCEED_TIME);
  }
}

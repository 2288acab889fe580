import type { UnlockCondition } from '#config/schema/columnTypes';
import { EntranceTimeLO } from '#config/tables/activity';
import { UnlockLO } from '#config/tables/module';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { TimerManager } from '../time/TimerManager';
import { PopMgr } from '../tip/PopMgr';
import { createLockTip, evaluateCondition, simpleKindsOf } from './conditions';
import { createUnlockInfo, type UnlockInfo } from './UnlockInfo';

export enum UnlockMgrEventType {
  /** Modules may have been unlocked or locked. */
  UnlockTypeUpdate,
}

/**
 * Values that change often or with time, without an event. Results that depend on them aren't cached, but checked again
 * regularly.
 */
const UNCACHED_KINDS = [Unlock.ServerOpenDay, Unlock.Task, Unlock.HeroLevel];

/** Whether the player has reached a value. */
type UnlockCheck = (value: number) => boolean;

/** Decides which features are unlocked for the player. */
@RefClass
export class UnlockMgr extends Listener<Events<UnlockMgrEventType>> {
  static get Ins(): UnlockMgr {
    return singleton(UnlockMgr);
  }

  private readonly checks = new Map<Unlock, UnlockCheck>([
    [Unlock.Enable, (value) => value !== 0],
    [
      Unlock.ServerOpenDay,
      (days) => TimerManager.Ins.getServerTime() >= (getServerDayStart(days) ?? Number.POSITIVE_INFINITY),
    ],
  ]);
  private readonly cachedInfos = new Map<Unlock, Map<number, UnlockInfo>>();
  /**
   * Whether each module was open at the last check, by module id. Only contains modules whose results aren't cached,
   * because they depend on time or on values without an event.
   */
  private readonly uncachedModules = new Map<number, boolean>();

  /**
   * Registers the check for one kind of condition. Features do this when they enter the game; until then, conditions of
   * this kind aren't met.
   */
  setCheck(kind: Unlock, check: UnlockCheck): void {
    this.checks.set(kind, check);
    this.clearCachedInfos([kind]);
  }

  /** Whether the player has reached a value. Only for kinds that depend on a single value. */
  isMet(kind: Unlock, value: number): boolean {
    return this.checks.get(kind)?.(value) ?? false;
  }

  /**
   * Returns whether a module is unlocked. A module without a condition is always unlocked, and so is a missing id.
   * `showTips` tells the player why the module is locked.
   */
  checkPass(moduleId = 0, showTips = false): UnlockInfo {
    const condition = UnlockLO.get(moduleId)?.condition;
    const kind: Unlock = condition?.[0] ?? Unlock.Enable;
    const info = this.cachedInfos.get(kind)?.get(moduleId) ?? this.createInfo(moduleId, kind, condition);
    if (showTips && !info.allow) PopMgr.Ins.showReason(info.ext.tips);
    return info;
  }

  /**
   * Writes the result of a condition into `info`, which must start as "unlocked". Without a condition it stays
   * unchanged.
   */
  checkPassForInfo(condition: UnlockCondition | undefined, info: UnlockInfo): void {
    if (!condition?.length) return;
    const { demands, missing, isAnyEnough, allow } = evaluateCondition(condition, (kind, value) =>
      this.isMet(kind, value),
    );
    const findRequiredValue = (simpleKind: Unlock) => demands.find((demand) => demand.kind === simpleKind)?.value;
    const level = findRequiredValue(Unlock.Level) ?? 0;
    const days = findRequiredValue(Unlock.ServerOpenDay);

    info.condition = condition;
    info.allow = allow;
    info.isCurLevelUnlock =
      info.allow && level > 0 && this.isMet(Unlock.Level, level) && !this.isMet(Unlock.Level, level + 1);
    info.ext = {
      tips: info.allow ? '' : createLockTip(missing, isAnyEnough),
      requestLevel: level,
      viplevel: findRequiredValue(Unlock.VipLevel) ?? 0,
      openDt: days === undefined ? 0 : (getServerDayStart(days) ?? 0),
      lockType: condition[0],
      needOpen: !info.allow,
    };
  }

  /** Must be called when one of the player's values has changed. Clears the cached results that depend on it. */
  clearCacheByType(kinds: readonly Unlock[]): void {
    this.clearCachedInfos(kinds);
    this.dispatchEvent(UnlockMgrEventType.UnlockTypeUpdate);
  }

  /**
   * Checks the modules that aren't cached, and dispatches an event if one has opened or closed. Called regularly, on a
   * new day, and when tasks or heroes have changed.
   */
  checkTimedUnlocks(): void {
    let isChanged = false;
    for (const [moduleId, wasOpen] of this.uncachedModules) {
      const isOpen = !this.checkPass(moduleId).ext.needOpen;
      this.uncachedModules.set(moduleId, isOpen);
      isChanged ||= isOpen !== wasOpen;
    }
    if (isChanged) this.dispatchEvent(UnlockMgrEventType.UnlockTypeUpdate);
  }

  _beforeRestart(): void {
    this.cachedInfos.clear();
    this.uncachedModules.clear();
  }

  private createInfo(moduleId: number, kind: Unlock, condition: UnlockCondition | undefined): UnlockInfo {
    const info = createUnlockInfo(moduleId);
    this.checkPassForInfo(condition, info);
    info.ext.needOpen ||= !TimerManager.Ins.isEntranceOpen(moduleId);
    if (simpleKindsOf(kind).some((simpleKind) => UNCACHED_KINDS.includes(simpleKind)) || EntranceTimeLO.get(moduleId)) {
      if (!this.uncachedModules.has(moduleId)) this.uncachedModules.set(moduleId, !info.ext.needOpen);
      return info;
    }
    const infos = this.cachedInfos.get(kind) ?? new Map<number, UnlockInfo>();
    this.cachedInfos.set(kind, infos.set(moduleId, info));
    return info;
  }

  private clearCachedInfos(kinds: readonly Unlock[]): void {
    for (const kind of this.cachedInfos.keys()) {
      if (kinds.includes(kind) || simpleKindsOf(kind).some((simpleKind) => kinds.includes(simpleKind)))
        this.cachedInfos.delete(kind);
    }
  }
}

/** Epoch seconds of the midnight that begins a day of the server. The day on which the server was opened is 0. */
function getServerDayStart(days: number): number | undefined {
  const time = TimerManager.Ins.getTimeInDaysAfterServerOpen(days);
  return time && time + TimerManager.Ins.getLeftTime2(time, [0, 0, 0]);
}

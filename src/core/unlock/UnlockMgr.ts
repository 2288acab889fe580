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
 * Kinds of conditions whose results aren't cached, because their values change with time or without an event. These
 * conditions are checked regularly instead.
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
   * Whether each module was open at the last check, by module id. Only contains modules whose conditions are of the
   * `UNCACHED_KINDS`.
   */
  private readonly uncachedModules = new Map<number, boolean>();

  /**
   * Registers the function that checks one kind of condition. Features call this when the player enters the game.
   * Conditions without a registered function aren't met.
   */
  setCheck(kind: Unlock, check: UnlockCheck): void {
    this.checks.set(kind, check);
    this.clearCachedInfos([kind]);
  }

  /** Whether the player has reached a value. Only for kinds of conditions that depend on a single value. */
  isMet(kind: Unlock, value: number): boolean {
    return this.checks.get(kind)?.(value) ?? false;
  }

  /**
   * Returns whether a module is unlocked. A module without a condition is always unlocked, and so is the module id 0.
   * If `showTips` is true, the player sees why the module is locked.
   */
  checkPass(moduleId = 0, showTips = false): UnlockInfo {
    const condition = UnlockLO.get(moduleId)?.condition;
    const kind: Unlock = condition?.[0] ?? Unlock.Enable;
    const info = this.cachedInfos.get(kind)?.get(moduleId) ?? this.createInfo(moduleId, kind, condition);
    if (showTips && !info.allow) PopMgr.Ins.showReason(info.ext.tips);
    return info;
  }

  /**
   * Evaluates a condition and writes the result into `info`. The caller must set `info` to "unlocked" before the call,
   * because `info` isn't changed if there is no condition.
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

  /**
   * Clears the cached results of these kinds of conditions. Must be called when a value of the player that these
   * conditions check has changed.
   */
  clearCacheByType(kinds: readonly Unlock[]): void {
    this.clearCachedInfos(kinds);
    this.dispatchEvent(UnlockMgrEventType.UnlockTypeUpdate);
  }

  /**
   * Checks the modules whose results aren't cached, and dispatches an event if one of these modules has opened or
   * closed. Called regularly, on a new day, and when tasks or heroes have changed.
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

/**
 * Returns the midnight at which a day of the server begins, in epoch seconds. Day 0 is the day on which the server was
 * opened.
 */
function getServerDayStart(days: number): number | undefined {
  const time = TimerManager.Ins.getTimeInDaysAfterServerOpen(days);
  return time && time + TimerManager.Ins.getLeftTime2(time, [0, 0, 0]);
}

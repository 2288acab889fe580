import type { UnlockCondition } from '#config/schema/forms';
import { EntranceTimeLO } from '#config/tables/activity';
import { UnlockLO } from '#config/tables/module';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { TimerManager } from '../time/TimerManager';
import { PopMgr } from '../tip/PopMgr';
import { judge, lockTip, partsOf } from './conditions';
import { openInfo, type UnlockInfo } from './UnlockInfo';

export enum UnlockMgrEventType {
  /** Features may have opened. */
  UnlockTypeUpdate,
}

/** These change too often, or by themselves: whoever depends on them is looked at again. */
const UNANNOUNCED = [Unlock.ServerOpenDay, Unlock.Task, Unlock.HeroLevel];

/** Whether the player has come as far as the value asks. */
type Check = (value: number) => boolean;

/** Knows which features are open for the player. */
@RefClass
export class UnlockMgr extends Listener<Events<UnlockMgrEventType>> {
  static get Ins(): UnlockMgr {
    return singleton(UnlockMgr);
  }

  private readonly checks = new Map<Unlock, Check>([
    [Unlock.Enable, (value) => value !== 0],
    [
      Unlock.ServerOpenDay,
      (days) => TimerManager.Ins.getServerTime() >= (openingDay(days) ?? Number.POSITIVE_INFINITY),
    ],
  ]);
  private readonly answers = new Map<Unlock, Map<number, UnlockInfo>>();
  /** Whether the modules that also depend on what nobody announces were open at the last look. */
  private readonly watched = new Map<number, boolean>();

  /** Features offer the checks of what they know when they enter the game; until then it counts as not reached. */
  setCheck(kind: Unlock, check: Check): void {
    this.checks.set(kind, check);
    this.forget([kind]);
  }

  /** Whether the player has come as far as that; only for kinds that read a single thing. */
  isMet(kind: Unlock, value: number): boolean {
    return this.checks.get(kind)?.(value) ?? false;
  }

  /** A module without a condition is open, and so is no module at all. */
  checkPass(moduleId = 0, showTips = false): UnlockInfo {
    const condition = UnlockLO.get(moduleId)?.condition;
    const kind: Unlock = condition?.[0] ?? Unlock.Enable;
    const info = this.answers.get(kind)?.get(moduleId) ?? this.answer(moduleId, kind, condition);
    if (showTips && !info.allow) PopMgr.Ins.refuse(info.ext.tips);
    return info;
  }

  /** Writes the answer into a record that says "open" so far, and leaves it so when there is no condition. */
  checkPassForInfo(condition: UnlockCondition | undefined, info: UnlockInfo): void {
    if (!condition?.length) return;
    const { demands, missing, isAnyEnough, allow } = judge(condition, (kind, value) => this.isMet(kind, value));
    const asked = (part: Unlock) => demands.find((demand) => demand.kind === part)?.value;
    const level = asked(Unlock.Level) ?? 0;
    const days = asked(Unlock.ServerOpenDay);

    info.condition = condition;
    info.allow = allow;
    info.isCurLevelUnlock =
      info.allow && level > 0 && this.isMet(Unlock.Level, level) && !this.isMet(Unlock.Level, level + 1);
    info.ext = {
      tips: info.allow ? '' : lockTip(missing, isAnyEnough),
      requestLevel: level,
      viplevel: asked(Unlock.VipLevel) ?? 0,
      openDt: days === undefined ? 0 : (openingDay(days) ?? 0),
      lockType: condition[0],
      needOpen: !info.allow,
    };
  }

  /** Called with what changed of the player: every answer that reads it is worked out anew. */
  clearCacheByType(kinds: readonly Unlock[]): void {
    this.forget(kinds);
    this.dispatchEvent(UnlockMgrEventType.UnlockTypeUpdate);
  }

  /** Called now and then, with each new day, and when tasks or heroes have moved on: announces what that has opened or closed. */
  look(): void {
    let isChanged = false;
    for (const [moduleId, wasOpen] of this.watched) {
      const isOpen = !this.checkPass(moduleId).ext.needOpen;
      this.watched.set(moduleId, isOpen);
      isChanged ||= isOpen !== wasOpen;
    }
    if (isChanged) this.dispatchEvent(UnlockMgrEventType.UnlockTypeUpdate);
  }

  _beforeRestart(): void {
    this.answers.clear();
    this.watched.clear();
  }

  private answer(moduleId: number, kind: Unlock, condition: UnlockCondition | undefined): UnlockInfo {
    const info = openInfo(moduleId);
    this.checkPassForInfo(condition, info);
    info.ext.needOpen ||= !TimerManager.Ins.isEntranceOpen(moduleId);
    if (partsOf(kind).some((part) => UNANNOUNCED.includes(part)) || EntranceTimeLO.get(moduleId)) {
      if (!this.watched.has(moduleId)) this.watched.set(moduleId, !info.ext.needOpen);
      return info;
    }
    const answers = this.answers.get(kind) ?? new Map<number, UnlockInfo>();
    this.answers.set(kind, answers.set(moduleId, info));
    return info;
  }

  private forget(kinds: readonly Unlock[]): void {
    for (const kind of this.answers.keys()) {
      if (kinds.includes(kind) || partsOf(kind).some((part) => kinds.includes(part))) this.answers.delete(kind);
    }
  }
}

/** The midnight with which the server's day of that number begins; the day of its opening is number 0. */
function openingDay(days: number): number | undefined {
  const time = TimerManager.Ins.getTimeInDaysAfterServerOpen(days);
  return time && time + TimerManager.Ins.getLeftTime2(time, [0, 0, 0]);
}

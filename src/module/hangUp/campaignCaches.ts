import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';

/** What the device remembers of the campaign. */
@RefClass
export class HangupCacheVo {
  /** The last stage whose boss the player beat. */
  passSectionID = 0;
  /** The last wave, as "stage_round", whose boss or tower was announced to somebody who looked. */
  metWave = '';
  hasHeardStory = false;

  static load(): HangupCacheVo {
    return UserCacheMgr.Ins.getData<HangupCacheVo>(HangupCacheVo.name) ?? new HangupCacheVo();
  }

  save(): void {
    UserCacheMgr.Ins.saveData(HangupCacheVo.name, this);
  }
}

/** What it remembers for one day. */
@RefClass
export class HangupTodayCacheVo {
  /** Epoch seconds. */
  endDt = 0;
  isFriendViewShown = false;

  static load(): HangupTodayCacheVo {
    const saved = UserCacheMgr.Ins.getData<HangupTodayCacheVo>(HangupTodayCacheVo.name);
    const now = TimerManager.Ins.getServerTime();
    if (saved && saved.endDt > now) return saved;
    return Object.assign(new HangupTodayCacheVo(), { endDt: now + TimerManager.Ins.getLeftTime([24, 0, 0]) });
  }

  save(): void {
    UserCacheMgr.Ins.saveData(HangupTodayCacheVo.name, this);
  }
}

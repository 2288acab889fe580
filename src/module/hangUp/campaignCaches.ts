import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';

/** Campaign data saved on the device. */
@RefClass
export class HangupCacheVo {
  /** Last stage whose boss the player has beaten. */
  passSectionID = 0;
  /** Last wave, as "stage_round", whose boss or tower was announced while the player was watching. */
  metWave = '';
  hasHeardStory = false;

  static load(): HangupCacheVo {
    return UserCacheMgr.Ins.getData<HangupCacheVo>(HangupCacheVo.name) ?? new HangupCacheVo();
  }

  save(): void {
    UserCacheMgr.Ins.saveData(HangupCacheVo.name, this);
  }
}

/** Campaign data saved on the device for one day. */
@RefClass
export class HangupTodayCacheVo {
  /** End of the day, in epoch seconds. */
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

/*
 * Lists the places for helping friends, counts down to the moment the pot is full, and shares a
 * link that carries the player's id. Both the list and the countdown come from the campaign info
 * in HangUpModule: an info update redraws both, while the timer touches only the countdown.
 */
import { ListView } from '#component/list/ListView';
import { ConstLO } from '#config/tables/constant';
import { createShareQuery } from '#core/sdk/createShareQuery';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { BasePanel } from '#core/view/BasePanel';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { RefClass } from '#engine/base/ClassUtils';
import { PlayerModule } from '../../player/PlayerModule';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { getMaxPotSeconds } from './findTimeLimitOffer';
import type { HangupOfflineAddFriendItemData } from './HangupOfflineAddFriendItem';

/** Friends who open the player's link raise the time limit of the pot until the player empties it. */
@RefClass
export class HangupOfflineAddFriendView extends BasePanel {
  override readonly skinName = 'hangup/prefabs/view/hangupOfflineAddFriendView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_confirm', this.onClick);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.InfoUpdate, this.updateInfo);
    // The list changes only with new info, so the timer leaves it alone and doesn't rebuild it
    // each second.
    this.runEvery(1, this.showTime);
  }

  override updateView(): void {
    this.updateInfo();
  }

  private updateInfo(): void {
    this.component('list_friend', ListView).dataProvider = listFriendPlaces();
    this.showTime();
  }

  private showTime(): void {
    const { hangUpLGDt = 0 } = HangUpModule.Ins.hangupInfo ?? {};
    // The pot is full at its start time plus the limit. With a start of 1000, a limit of 7200 and
    // a server time of 8000, 200 seconds are left; from 8200 on the label says that it is full.
    const left = hangUpLGDt + getMaxPotSeconds() - TimerManager.Ins.getServerTime();
    this.label('lb_time').string = left > 0 ? formatClock(left) : '已装满';
  }

  private onClick(): void {
    const { playerId = 0 } = PlayerModule.Ins.playerInfo ?? {};
    SDKMgr.Ins.sdk.share({
      title: '我的狗粮盆快满了，快来帮我加个钟！',
      query: createShareQuery(ON_SHOW_DATA_TYPE.HangUpBind, playerId),
    });
  }
}

/** Returns the friends who have helped, followed by the free places. */
function listFriendPlaces(): HangupOfflineAddFriendItemData[] {
  const friends = HangUpModule.Ins.hangupInfo?.hangUpInviteList;
  const time = ConstLO.value('HangUpInviteAssistTime') ?? 0;
  // The configured maximum sets the length, not the number of friends: with a maximum of 5 and 2
  // friends, the last 3 places are free and numbered 3 to 5. Friends beyond the maximum aren't
  // listed, and without the constant the list is empty.
  return Array.from({ length: ConstLO.value('HangUpInviteMaxNum') ?? 0 }, (_, i) => {
    const friend = friends?.get(i);
    if (!friend) return { icon: '', name: `第${i + 1}位好友`, pid: 0, time };
    return { icon: getAvatarSource(friend.avatar), name: friend.name ?? '', pid: friend.playerId ?? 0, time };
  });
}

import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { MsgUtils } from '#core/tip/MsgUtils';
import { UILayerType } from '#extension/view/layers';
import { HangUpModule } from './HangUpModule';
import { getSecondsUntilPotOpens } from './home/potStage';

/**
 * Opens the pot with the campaign's idle income. If the player has only just emptied the pot, shows a message instead.
 */
export function openPot(): void {
  const isEmpty = getSecondsUntilPotOpens(HangUpModule.Ins.hangupInfo, TimerManager.Ins.getServerTime()) > 0;
  if (isEmpty) MsgUtils.Ins.addMidMsg('暂时无法领取挂机奖励');
  else UIMgr.Ins.openByName('HangupOfflineRewardView', UILayerType.View);
}

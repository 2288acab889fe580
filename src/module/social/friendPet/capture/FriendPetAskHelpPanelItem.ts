/*
 * Handles one friend's row in the help list: it checks the daily limits, sends the request and
 * closes the panels involved.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { PetRow } from './PetRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetAskHelpPanelItem: FriendPetAskHelpPanelItem;
  }
}

/** A friend whom the player can ask for help, once a day. */
@RefClass
export class FriendPetAskHelpPanelItem extends PetRow<{ playerInfo: BaseInfo }> {
  protected get info() {
    return this.data.playerInfo;
  }

  /**
   * The check of this friend comes before the check of the total, so its message wins when both
   * limits are reached. Neither refusal closes a panel, which lets the player pick someone else.
   */
  askHelp(): void {
    const { playerId = 0 } = this.info;
    if (!FriendPetModule.Ins.canAskHelp(playerId)) PopMgr.Ins.showReason('今日已求救过该玩家');
    else if (FriendPetModule.Ins.curAskHelpTimes < 1) PopMgr.Ins.showReason('今日求救次数已用完');
    else {
      // The panels close right after sending, without waiting for the answer. Besides the list,
      // this closes the master's panel from which the list is opened.
      FriendPetProxy.Ins.AskForHelpRequest({ playerId }, [], this.lockButton('askHelpBtn'));
      UIMgr.Ins.close('FriendPetAskHelpPanel');
      UIMgr.Ins.close('FriendPetRebalPanel');
    }
  }
}

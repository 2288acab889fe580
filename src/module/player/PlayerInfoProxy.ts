import { singleton } from '#extension/base/singleton';
import { proxy } from '#extension/socket/Proxy';
import * as PlayerInfoProto from '#proxy/PlayerInfoProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { WalletModule } from '../wallet/WalletModule';
import { PlayerModule } from './PlayerModule';
import { PlayerModuleEventType } from './PlayerModuleEventType';

export class PlayerInfoProxy extends proxy(PlayerInfoProto) {
  static get Ins(): PlayerInfoProxy {
    return singleton(PlayerInfoProxy);
  }

  GetPlayerInfoRResponse({ info, playerVip, playerMoney }: PlayerInfoProto.GetPlayerInfoR_PlayerInfo_S2C): void {
    if (playerMoney) WalletModule.Ins.updateMoney(playerMoney);
    if (playerVip) PlayerModule.Ins.updateVipInfo(playerVip);
    if (info) PlayerModule.Ins.onPlayerInfoPush(info);
  }

  PushRechargePPush({ playerVipInfo, clientReward }: PlayerInfoProto.PushRechargeP_PlayerInfo_S2C): void {
    if (playerVipInfo) PlayerModule.Ins.updateVipInfo(playerVipInfo);
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  PushRewardPPush({ clientReward }: PlayerInfoProto.PushRewardP_PlayerInfo_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  OnNewDayPPush(): void {
    PlayerModule.Ins.dispatchEvent(PlayerModuleEventType.OnNewDayPush);
  }
}

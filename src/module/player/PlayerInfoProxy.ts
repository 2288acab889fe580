import { AgentMgr } from '#core/agent/AgentMgr';
import { ProxyErrorParser } from '#core/agent/ProxyErrorParser';
import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as PlayerInfoProto from '#proxy/PlayerInfoProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { WalletModule } from '../wallet/WalletModule';
import { PlayerHooks } from './PlayerHooks';
import { PlayerModule } from './PlayerModule';
import { PlayerModuleEventType as Event } from './PlayerModuleEventType';

@ProxyRegister
export class PlayerInfoProxy extends proxy(PlayerInfoProto, {
  ...costHandlers,
  playerMoney: (money) => WalletModule.Ins.updateMoney(money),
  playerVip: (vip) => PlayerModule.Ins.updateVipInfo(vip),
  playerVipInfo: (vip) => PlayerModule.Ins.updateVipInfo(vip),
}) {
  static get Ins(): PlayerInfoProxy {
    return singleton(PlayerInfoProxy);
  }

  GetPlayerInfoRResponse({ info }: PlayerInfoProto.GetPlayerInfoR_PlayerInfo_S2C): void {
    if (info) PlayerModule.Ins.onPlayerInfoPush(info);
  }

  PlayerInfoPPush({ info }: PlayerInfoProto.PlayerInfoP_PlayerInfo_S2C): void {
    if (info) PlayerModule.Ins.onPlayerInfoPush(info);
  }

  ChangeAvatarRResponse(): void {
    this.GetPlayerInfoRequest();
  }

  ChangeFrameRResponse(): void {
    this.GetPlayerInfoRequest();
  }

  ChangeNameRResponse(): void {
    this.GetPlayerInfoRequest();
    if (AgentMgr.Ins.loginGameR) AgentMgr.Ins.loginGameR.isCreated = true;
    PopMgr.Ins.show('改名成功');
  }

  GetPublicPlayerRResponse({ info }: PlayerInfoProto.GetPublicPlayerR_PlayerInfo_S2C, cache: CacheArgs): void {
    if (info) PlayerModule.Ins.onPublicPlayerInfoR(info, cache);
  }

  PushRechargePPush({ clientReward }: PlayerInfoProto.PushRechargeP_PlayerInfo_S2C): void {
    PlayerHooks.Ins.getGoodList();
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  PushErrorPPush({ code }: PlayerInfoProto.PushErrorP_PlayerInfo_S2C): void {
    if (code) new ProxyErrorParser().error(this._m, 0, code);
  }

  PushRewardPPush({ clientReward }: PlayerInfoProto.PushRewardP_PlayerInfo_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  GetVipLevelGiftRResponse(
    { clientReward }: PlayerInfoProto.GetVipLevelGiftR_PlayerInfo_S2C,
    _cache: CacheArgs,
    { level = 0 }: PlayerInfoProto.GetVipLevelGift_PlayerInfo_C2S,
  ): void {
    PlayerModule.Ins.markVipGiftClaimed(level);
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  GetBasePlayerInfoRResponse({ baseInfo }: PlayerInfoProto.GetBasePlayerInfoR_PlayerInfo_S2C): void {
    PlayerModule.Ins.dispatchEvent(Event.GetBasePlayerInfoRResponse, baseInfo);
  }

  LevelUpRewardPPush(message: PlayerInfoProto.LevelUpRewardP_PlayerInfo_S2C): void {
    PlayerModule.Ins.dispatchEvent(Event.LevelUpRewardPush, message);
  }

  OnNewDayPPush(): void {
    PlayerModule.Ins.dispatchEvent(Event.OnNewDayPush);
  }

  GetMultiBasePlayerInfosRResponse({ baseInfos }: PlayerInfoProto.GetMultiBasePlayerInfosR_PlayerInfo_S2C): void {
    PlayerModule.Ins.dispatchEvent(Event.onMutilPublicPlayerInfoR, baseInfos);
  }

  GetPublicPlayerDetailInfoRResponse(
    { info }: PlayerInfoProto.GetPublicPlayerDetailInfoR_PlayerInfo_S2C,
    cache: CacheArgs,
  ): void {
    if (info) PlayerModule.Ins.onPublicPlayerDetailInfoR(info, cache);
  }

  GetPublicPlayerMasterRResponse(
    answer: PlayerInfoProto.GetPublicPlayerMasterR_PlayerInfo_S2C,
    cache: CacheArgs,
  ): void {
    PlayerModule.Ins.dispatchEvent(Event.onGetPublicPlayerMasterInfoR, answer, ...cache);
  }

  GetPublicPlayerMastersRResponse({ masters }: PlayerInfoProto.GetPublicPlayerMastersR_PlayerInfo_S2C): void {
    PlayerModule.Ins.dispatchEvent(Event.onGetPublicPlayerMastersRResponse, masters);
  }
}

import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import * as FriendProto from '#proxy/FriendProto';
import { awaitFight } from '../../battle/awaitFight';
import { costHandlers } from '../../entity/costHandlers';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { ModuleTeamProxy } from '../../formation/teams/ModuleTeamProxy';
import { isOccupiedByPlayer } from './cans/FriendCans';
import { FriendModule } from './FriendModule';

@ProxyRegister
export class FriendProxy extends proxy(
  FriendProto,
  {
    ...costHandlers,
    powerInfo: (info) => FriendModule.Ins.updatePowerInfo(info),
    friends: (friends) => FriendModule.Ins.setFriends(friends),
    newFriends: (friends) => friends.forEach((friend) => void FriendModule.Ins.addNewFriend(friend)),
    lostFriendIds: (ids) => ids.forEach((id) => void FriendModule.Ins.deleteFriend(id)),
    goods: (goods) => FriendModule.Ins.updateGifts(goods),
    changedCans: (cans) => FriendModule.Ins.updateFriendCanList(cans),
    newRecords: (records) => {
      FriendModule.Ins.addRecordFlag = true;
      FriendModule.Ins.addRecordList(records);
    },
  },
  {
    powerInfo: (proxy, done) => proxy.GetFriendPetCanInfoRequest([], done),
    // Requests the friend list if the other player had already sent a request, because the friendship then starts at
    // once.
    newFriends: (proxy, done, { friendId }) =>
      FriendModule.Ins.hasRequestFrom(friendId) ? proxy.GetFriendListRequest([], done) : done(),
    lostFriendIds: (proxy, done) => proxy.GetFriendListRequest([], done),
    goods: (proxy, done) => proxy.GetFriendGoodsInfoRequest([], done),
    changedCans: (proxy, done) => proxy.GetFriendPetCanInfoRequest([], done),
    // Waits for the fight if another player occupies the can. A free can is captured without a fight.
    CaptureCanR: (proxy, done, { occupierId }: MessageOut<typeof FriendProto.CaptureCan_Friend_C2S>) =>
      occupierId ? awaitFight(Fight.EBattleTypeFriendCan)(proxy, done) : done(),
  },
) {
  static get Ins(): FriendProxy {
    return singleton(FriendProxy);
  }

  AddFriendRResponse(_answer: object, _cache: CacheArgs, { friendId = 0 }: FriendProto.AddFriend_Friend_C2S): void {
    if (FriendModule.Ins.onRequestSent(friendId)) PopMgr.Ins.show('好友申请已发送');
  }

  GetRequestListRResponse({ requests }: FriendProto.GetRequestListR_Friend_S2C): void {
    FriendModule.Ins.replaceList('requestList', requests);
  }

  RejectRequestRResponse(_answer: object, _cache: CacheArgs, { friendId }: FriendProto.RejectRequest_Friend_C2S): void {
    FriendModule.Ins.remove('requestList', friendId);
  }

  NewRequestPPush({ info }: FriendProto.NewRequestP_Friend_S2C): void {
    if (info) FriendModule.Ins.addOrReplace('requestList', info);
  }

  FriendInfoPPush({ infos }: FriendProto.FriendInfoP_Friend_S2C): void {
    FriendModule.Ins.updateFriends(infos);
  }

  OperateFriendGoodsRResponse({ got, given }: FriendProto.OperateFriendGoodsR_Friend_S2C): void {
    const messages = [got ? `收到${got}点体力` : '', given ? `送出${given}份饼干` : ''].filter(Boolean);
    if (messages.length) PopMgr.Ins.show(messages.join('，'));
  }

  GetBlackListRResponse({ players }: FriendProto.GetBlackListR_Friend_S2C): void {
    FriendModule.Ins.replaceList('blackList', players);
  }

  JoinBlackListRResponse({ info }: FriendProto.JoinBlackListR_Friend_S2C): void {
    if (info) FriendModule.Ins.addOrReplace('blackList', info);
  }

  TickOutBlackListRResponse(
    _answer: object,
    _cache: CacheArgs,
    { playerId }: FriendProto.TickOutBlackList_Friend_C2S,
  ): void {
    FriendModule.Ins.remove('blackList', playerId);
  }

  /** Updates the cans. If the server omits `capCans`, the player's cans are taken from the list of all cans. */
  GetFriendPetCanInfoRResponse(info: FriendProto.GetFriendPetCanInfoR_Friend_S2C): void {
    const { friendInfos, capCans = friendInfos?.filter(isOccupiedByPlayer) } = info;
    FriendModule.Ins.updateCanInfo({ ...info, capCans });
  }

  /** Handles the answer to a capture. Also reloads the saved teams, because the capture has changed one of them. */
  CaptureCanRResponse({ capCans }: FriendProto.CaptureCanR_Friend_S2C): void {
    ModuleTeamProxy.Ins.GetAllModuleTeamInfoRequest();
    if (capCans) FriendModule.Ins.handleCapture(capCans);
  }

  OpenCanRResponse({ clientReward }: FriendProto.OpenCanR_Friend_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  PetMasterPPush({ master }: FriendProto.PetMasterP_Friend_S2C): void {
    FriendModule.Ins.updateMasterId(master);
  }

  RefreshPetListRResponse({ players }: FriendProto.RefreshPetListR_Friend_S2C): void {
    FriendModule.Ins.updatePetFetchPlayers(players);
  }

  GetRecommendListRResponse({ players }: FriendProto.GetRecommendListR_Friend_S2C): void {
    FriendModule.Ins.replaceList('recommendList', players);
  }

  RefreshRecommendListRResponse({ players }: FriendProto.RefreshRecommendListR_Friend_S2C): void {
    FriendModule.Ins.replaceList('recommendList', players);
  }

  GetCanRecordsRResponse({ records }: FriendProto.GetCanRecordsR_Friend_S2C): void {
    FriendModule.Ins.setRecords(records ?? []);
  }
}

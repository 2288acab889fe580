import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import type { Cache } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as FriendProto from '#proxy/FriendProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { paid } from '../../entity/paid';
import { FriendEventType } from './FriendEventType';
import { FriendModule } from './FriendModule';

@ProxyRegister
export class FriendProxy extends proxy(FriendProto, {
  ...paid,
  powerInfo: (info) => FriendModule.Ins.updatePowerInfo(info),
}) {
  static get Ins(): FriendProxy {
    return singleton(FriendProxy);
  }

  GetFriendListRResponse({ friends }: FriendProto.GetFriendListR_Friend_S2C): void {
    FriendModule.Ins.fill('friendList', friends);
  }

  AddFriendRResponse(_answer: FriendProto.AddFriendR_Friend_S2C, cache: Cache): void {
    const [{ friendId }] = cache as [{ friendId: number }];
    if (FriendModule.Ins.noteAsked(friendId)) PopMgr.Ins.show('好友申请已发送');
  }

  GetRequestListRResponse({ requests }: FriendProto.GetRequestListR_Friend_S2C): void {
    FriendModule.Ins.fill('requestList', requests);
  }

  RejectRequestRResponse(_answer: object, _cache: Cache, { friendId }: FriendProto.RejectRequest_Friend_C2S): void {
    FriendModule.Ins.remove('requestList', friendId);
  }

  NewRequestPPush({ info }: FriendProto.NewRequestP_Friend_S2C): void {
    if (info) FriendModule.Ins.put('requestList', info);
  }

  AgreeRequestPPush({ info }: FriendProto.AgreeRequestP_Friend_S2C): void {
    if (info) FriendModule.Ins.welcome(info);
  }

  DelFriendPPush({ friendId }: FriendProto.DelFriendP_Friend_S2C): void {
    FriendModule.Ins.deleteFriend(friendId);
  }

  FriendInfoPPush({ infos }: FriendProto.FriendInfoP_Friend_S2C): void {
    FriendModule.Ins.updateFriends(infos);
  }

  GetFriendGoodsInfoRResponse({ goods }: FriendProto.GetFriendGoodsInfoR_Friend_S2C): void {
    FriendModule.Ins.updateGoods(goods);
  }

  OperateFriendGoodsRResponse({ goods, got, given }: FriendProto.OperateFriendGoodsR_Friend_S2C): void {
    FriendModule.Ins.updateGoods(goods);
    const deeds = [got ? `收到${got}点体力` : '', given ? `送出${given}份饼干` : ''];
    PopMgr.Ins.show(deeds.filter(Boolean).join('，'));
  }

  OperateFriendGoodPPush({ info }: FriendProto.OperateFriendGoodP_Friend_S2C): void {
    if (info) FriendModule.Ins.updateGoods([info]);
  }

  GetBlackListRResponse({ players }: FriendProto.GetBlackListR_Friend_S2C): void {
    FriendModule.Ins.fill('blackList', players);
  }

  JoinBlackListRResponse({ info }: FriendProto.JoinBlackListR_Friend_S2C): void {
    if (info) FriendModule.Ins.put('blackList', info);
  }

  TickOutBlackListRResponse(
    _answer: object,
    _cache: Cache,
    { playerId }: FriendProto.TickOutBlackList_Friend_C2S,
  ): void {
    FriendModule.Ins.remove('blackList', playerId);
  }

  GetFriendPetCanInfoRResponse(info: FriendProto.GetFriendPetCanInfoR_Friend_S2C): void {
    // Lists without entries don't travel.
    FriendModule.Ins.updateCanInfo({
      ...info,
      friendInfos: info.friendInfos ?? new List(),
      capCans: info.capCans ?? new List(),
    });
  }

  PetCanInfoPPush({ friendInfos }: FriendProto.PetCanInfoP_Friend_S2C): void {
    FriendModule.Ins.updateFriendCanList(friendInfos);
  }

  CaptureCanRResponse({ capCans }: FriendProto.CaptureCanR_Friend_S2C): void {
    FriendModule.Ins.takeCapture(capCans ?? []);
  }

  OpenCanRResponse({ clientReward }: FriendProto.OpenCanR_Friend_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  ChalPetPlayerRResponse(answer: FriendProto.ChalPetPlayerR_Friend_S2C): void {
    FriendModule.Ins.dispatchEvent(FriendEventType.PET_CHALLENGED, answer);
  }

  PetMasterPPush({ master }: FriendProto.PetMasterP_Friend_S2C): void {
    FriendModule.Ins.updateMasterId(master);
  }

  RefreshPetListRResponse({ players }: FriendProto.RefreshPetListR_Friend_S2C): void {
    FriendModule.Ins.updatePetFetchPlayers(players);
  }

  GetRecommendListRResponse({ players }: FriendProto.GetRecommendListR_Friend_S2C): void {
    FriendModule.Ins.fill('recommendList', players);
  }

  RefreshRecommendListRResponse({ players }: FriendProto.RefreshRecommendListR_Friend_S2C): void {
    FriendModule.Ins.fill('recommendList', players);
  }

  GetCanRecordsRResponse({ records }: FriendProto.GetCanRecordsR_Friend_S2C): void {
    FriendModule.Ins.takeRecords(records ?? []);
  }

  NewCanRecordPPush({ records }: FriendProto.NewCanRecordP_Friend_S2C): void {
    FriendModule.Ins.addRecordFlag = true;
    FriendModule.Ins.addRecordList(records);
  }
}

import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs, OnEnd } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { awaitFight } from '../../battle/awaitFight';
import { costHandlers } from '../../entity/costHandlers';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { FriendModule } from '../friend/FriendModule';
import { FriendProxy } from '../friend/FriendProxy';
import { FriendPetModule } from './FriendPetModule';

const fetchPets = (_proxy: object, done: OnEnd): void => FriendPetProxy.Ins.GetFriendPetInfoRequest([], done);

@ProxyRegister
@RefClass
export class FriendPetProxy extends proxy(
  FriendPetProto,
  {
    ...costHandlers,
    powerInfo: (info) => FriendModule.Ins.updatePowerInfo(info),
    timesInfo: (info) => FriendPetModule.Ins.setTimes(info),
    likeCountInfo: (info) => FriendPetModule.Ins.setLikeCountInfo(info),
    newRecord: (_record, message) => FriendPetModule.Ins.addInteractRecord(message),
    workInfo: (_work, message) => FriendPetModule.Ins.onWorkEndPPush(message),
  },
  {
    powerInfo: (_proxy, done) => FriendProxy.Ins.GetFriendPetCanInfoRequest([], done),
    timesInfo: fetchPets,
    newRecord: fetchPets,
    workInfo: fetchPets,
    record: (proxy, done) => proxy.GetBroadcastRecordsRequest([], done),
    CatchPetR: awaitFight(Fight.EBattleTypeFriend),
    AskForHelpR: awaitFight(Fight.EBattleTypeFriend),
    RebelR: awaitFight(Fight.EBattleTypeFriend),
  },
) {
  static get Ins(): FriendPetProxy {
    return singleton(FriendPetProxy);
  }

  GetFriendPetInfoRResponse(info: FriendPetProto.GetFriendPetInfoR_FriendPet_S2C): void {
    FriendPetModule.Ins.handleInfo(info);
  }

  SelectPetListRResponse({ list }: FriendPetProto.SelectPetListR_FriendPet_S2C): void {
    FriendPetModule.Ins.setSelectPetList(list);
  }

  CatchPetRResponse(
    { petInfo }: FriendPetProto.CatchPetR_FriendPet_S2C,
    _cache: CacheArgs,
    { playerId }: FriendPetProto.CatchPet_FriendPet_C2S,
  ): void {
    FriendPetModule.Ins.handleCapture(playerId, petInfo);
  }

  AskForHelpRResponse(_answer: object, _cache: CacheArgs, { playerId }: FriendPetProto.AskForHelp_FriendPet_C2S): void {
    FriendPetModule.Ins.addHelper(playerId);
  }

  /** Records the time of the interaction. The panel that sent the request shows the reward. */
  InteractRResponse(_answer: object, _cache: CacheArgs, request: FriendPetProto.Interact_FriendPet_C2S): void {
    FriendPetModule.Ins.recordInteraction(request);
  }

  GetWorkRewardsRResponse({ clientReward }: FriendPetProto.GetWorkRewardsR_FriendPet_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  GetCurWorkRewardsRResponse(
    { clientReward, petInfos }: FriendPetProto.GetCurWorkRewardsR_FriendPet_S2C,
    _cache: CacheArgs,
    { petIds }: MessageOut<typeof FriendPetProto.GetCurWorkRewards_FriendPet_C2S>,
  ): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
    FriendPetModule.Ins.onPayCollected(petIds, petInfos);
  }

  MasterChangePPush({ master }: FriendPetProto.MasterChangeP_FriendPet_S2C): void {
    FriendPetModule.Ins.handleNewMaster(master);
  }

  GetBroadcastRecordsRResponse(answer: FriendPetProto.GetBroadcastRecordsR_FriendPet_S2C): void {
    FriendPetModule.Ins.setBroadcastRecords(answer.records);
  }

  LikeRResponse({ record, clientReward }: FriendPetProto.LikeR_FriendPet_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
    FriendPetModule.Ins.updateBroadcastRecord(record);
  }

  GetRevengeListRResponse(answer: FriendPetProto.GetRevengeListR_FriendPet_S2C, [option]: CacheArgs): void {
    FriendPetModule.Ins.handleRevengeList(answer, option);
  }
}

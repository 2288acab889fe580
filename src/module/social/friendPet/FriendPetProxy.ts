import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { paid } from '../../entity/paid';
import { FriendModule } from '../friend/FriendModule';
import { FriendPetModule } from './FriendPetModule';

@ProxyRegister
@RefClass
export class FriendPetProxy extends proxy(FriendPetProto, {
  ...paid,
  powerInfo: (info) => FriendModule.Ins.updatePowerInfo(info),
  timesInfo: (info) => FriendPetModule.Ins.setTimes(info),
  likeCountInfo: (info) => FriendPetModule.Ins.setLikeCountInfo(info),
}) {
  static get Ins(): FriendPetProxy {
    return singleton(FriendPetProxy);
  }

  GetFriendPetInfoRResponse(info: FriendPetProto.GetFriendPetInfoR_FriendPet_S2C): void {
    FriendPetModule.Ins.takeInfo(info);
  }

  SelectPetListRResponse({ list }: FriendPetProto.SelectPetListR_FriendPet_S2C): void {
    FriendPetModule.Ins.setSelectPetList(list);
  }

  CatchPetRResponse(answer: FriendPetProto.CatchPetR_FriendPet_S2C): void {
    FriendPetModule.Ins.takeCapture(answer);
  }

  AskForHelpRResponse(_answer: object, _cache: Cache, { playerId }: FriendPetProto.AskForHelp_FriendPet_C2S): void {
    FriendPetModule.Ins.takeHelper(playerId);
  }

  /** Whoever asked for it shows what it brings. */
  InteractRResponse(_answer: object, _cache: Cache, request: FriendPetProto.Interact_FriendPet_C2S): void {
    FriendPetModule.Ins.noteInteraction(request);
  }

  GetWorkRewardsRResponse({ clientReward }: FriendPetProto.GetWorkRewardsR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  GetCurWorkRewardsRResponse(
    { clientReward, petInfos }: FriendPetProto.GetCurWorkRewardsR_FriendPet_S2C,
    _cache: Cache,
    { petIds }: MessageOut<typeof FriendPetProto.GetCurWorkRewards_FriendPet_C2S>,
  ): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    FriendPetModule.Ins.noteHarvest(petIds, petInfos);
  }

  WorkEndPPush(message: FriendPetProto.WorkEndP_FriendPet_S2C): void {
    FriendPetModule.Ins.onWorkEndPPush(message);
  }

  WorkNewRecordPPush(message: FriendPetProto.WorkNewRecordP_FriendPet_S2C): void {
    FriendPetModule.Ins.addInteractRecord(message);
  }

  MasterChangePPush({ master }: FriendPetProto.MasterChangeP_FriendPet_S2C): void {
    FriendPetModule.Ins.takeMaster(master);
  }

  GetBroadcastRecordsRResponse(answer: FriendPetProto.GetBroadcastRecordsR_FriendPet_S2C): void {
    FriendPetModule.Ins.setBroadcastRecords(answer.records);
  }

  LikeRResponse({ record, clientReward }: FriendPetProto.LikeR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    FriendPetModule.Ins.updateBroadcastRecord(record);
  }

  GetRevengeListRResponse(answer: FriendPetProto.GetRevengeListR_FriendPet_S2C, [option]: Cache): void {
    FriendPetModule.Ins.takeRevengeList(answer, option);
  }
}

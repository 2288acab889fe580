import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { FriendModule } from '../friend/FriendModule';
import { FriendPetModule } from './FriendPetModule';

@ProxyRegister
@RefClass
export class FriendPetProxy extends proxy(FriendPetProto) {
  static get Ins(): FriendPetProxy {
    return singleton(FriendPetProxy);
  }

  GetFriendPetInfoRResponse(info: FriendPetProto.GetFriendPetInfoR_FriendPet_S2C): void {
    FriendPetModule.Ins.takeInfo(info);
  }

  SelectPetListRResponse({ list, dt }: FriendPetProto.SelectPetListR_FriendPet_S2C): void {
    FriendPetModule.Ins.setSelectPetList(list, dt);
  }

  CatchPetRResponse(answer: FriendPetProto.CatchPetR_FriendPet_S2C): void {
    FriendModule.Ins.updatePowerInfo(answer.powerInfo);
    FriendPetModule.Ins.takeCapture(answer);
  }

  AskForHelpRResponse({ timesInfo, playerId }: FriendPetProto.AskForHelpR_FriendPet_S2C): void {
    FriendPetModule.Ins.takeHelper(playerId);
    FriendPetModule.Ins.setTimes(timesInfo);
  }

  RebelRResponse({ timesInfo }: FriendPetProto.RebelR_FriendPet_S2C): void {
    FriendPetModule.Ins.setTimes(timesInfo);
  }

  /** Whoever asked for it shows what it brings. */
  InteractRResponse(answer: FriendPetProto.InteractR_FriendPet_S2C): void {
    FriendPetModule.Ins.noteInteraction(answer);
    FriendPetModule.Ins.setTimes(answer.timesInfo);
  }

  GetWorkRewardsRResponse({ clientReward }: FriendPetProto.GetWorkRewardsR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  GetCurWorkRewardsRResponse({ clientReward, petInfos }: FriendPetProto.GetCurWorkRewardsR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    FriendPetModule.Ins.updatePets(petInfos);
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
    FriendPetModule.Ins.setLikeCountInfo(answer.likeCountInfo);
  }

  LikeRResponse({ record, likeCountInfo, clientReward }: FriendPetProto.LikeR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    FriendPetModule.Ins.updateBroadcastRecord(record);
    FriendPetModule.Ins.setLikeCountInfo(likeCountInfo);
  }

  BuyCatchTimesRResponse({ timesInfo, clientCost }: FriendPetProto.BuyCatchTimesR_FriendPet_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    FriendPetModule.Ins.setTimes(timesInfo);
  }

  GetRevengeListRResponse(answer: FriendPetProto.GetRevengeListR_FriendPet_S2C, [option]: Cache): void {
    FriendPetModule.Ins.takeRevengeList(answer, option);
  }
}

/*
 * Passes the server's answers about the claw machines on to the client's state. Each answer's
 * machine infos go to ToyMakerModule, and a reward is applied through EntityDataParser before
 * that. A grade reward is shown right away, while the prizes of a grab are handed to the module's
 * callback, so that the view can reveal them later.
 */
import { RewardList } from '#config/schema/entities';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ToyMakerProto from '#proxy/ToyMakerProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ToyMakerEventType, ToyMakerModule } from './ToyMakerModule';

@ProxyRegister
export class ToyMakerProxy extends proxy(ToyMakerProto, costHandlers) {
  static get Ins(): ToyMakerProxy {
    return singleton(ToyMakerProxy);
  }

  GetToyMakerInfoRResponse({ infos }: ToyMakerProto.GetToyMakerInfoR_ToyMaker_S2C): void {
    ToyMakerModule.Ins.setMachineInfos(infos);
  }

  /** Gives the prizes to the player at once. They are only shown after the machine's animation. */
  GrabToyRResponse({ clientReward, infos }: ToyMakerProto.GrabToyR_ToyMaker_S2C, [code]: CacheArgs): void {
    EntityDataParser.Ins.applyReward(clientReward);
    ToyMakerModule.Ins.setMachineInfos(infos);
    const prizes = EntityDataParser.Ins.getRewardFromSClientReward(clientReward)?.rewardList ?? new RewardList();
    // Finds the grabbed machine by the code from the cached arguments. Without a match an empty
    // info is passed, so the callback still gets the prizes.
    const info = infos?.find((each) => each.code === code) ?? {};
    ToyMakerModule.Ins.toyMakerCallBack(info, ToyMakerEventType.toyMaker, prizes);
  }

  GetToyMakerGradeRewardRResponse(message: ToyMakerProto.GetToyMakerGradeRewardR_ToyMaker_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(message.clientReward);
    ToyMakerModule.Ins.setMachineInfos(message.infos);
  }
}

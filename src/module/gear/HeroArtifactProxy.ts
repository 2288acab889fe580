import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroArtifactProto from '#proxy/HeroArtifactProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HeroArtifactEventType, HeroArtifactModule } from './HeroArtifactModule';

@ProxyRegister
export class HeroArtifactProxy extends proxy(
  HeroArtifactProto,
  {
    ...costHandlers,
    heroArtifactList: (toys, message) =>
      message instanceof HeroArtifactProto.GetHeroArtifactInfoR_HeroArtifact_S2C
        ? HeroArtifactModule.Ins.updateAll(message)
        : HeroArtifactModule.Ins.updateArtifactByList(toys),
  },
  { heroArtifactList: (proxy, done) => proxy.GetHeroArtifactInfoRequest([], done) },
) {
  static get Ins(): HeroArtifactProxy {
    return singleton(HeroArtifactProxy);
  }

  HeroArtifactPutOnRResponse(): void {
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  }

  HeroArtifactPutDownRResponse(): void {
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  }

  ArtifactHistoryListPPush({ historyList }: HeroArtifactProto.ArtifactHistoryListP_HeroArtifact_S2C): void {
    HeroArtifactModule.Ins.addHistory((historyList ?? []).map(({ code = 0 }) => code));
  }

  /**
   * Reports the upgraded toy. A toy that was taken from a stack has a new ID, so the last toy with the new code is
   * reported.
   */
  HeroArtifactNewUpStarRResponse(
    _answer: HeroArtifactProto.HeroArtifactNewUpStarR_HeroArtifact_S2C,
    _cache: CacheArgs,
    { uuid, code }: HeroArtifactProto.HeroArtifactNewUpStar_HeroArtifact_C2S,
  ): void {
    const { Ins: toys } = HeroArtifactModule;
    const toy = toys.getArtifact(uuid);
    const upgradedToy = toy?.code === code ? toy : toys.artifactList.findLast((each) => each.code === code);
    toys.dispatchEvent(HeroArtifactEventType.ToyUpStar, upgradedToy);
  }

  HeroArtifactRollbackRResponse({ clientReward }: HeroArtifactProto.HeroArtifactRollbackR_HeroArtifact_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  GetHeroArtifactStarPointRResponse(message: HeroArtifactProto.GetHeroArtifactStarPointR_HeroArtifact_S2C): void {
    EntityDataParser.Ins.applyReward(message.clientReward);
    HeroArtifactModule.Ins.commonInfo = message.commonInfo;
  }
}

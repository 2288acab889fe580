import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroArtifactProto from '#proxy/HeroArtifactProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { HeroArtifactEventType, HeroArtifactModule } from './HeroArtifactModule';

/** Toys come by pushes before the answers: these bring what was paid or given back. */
@ProxyRegister
export class HeroArtifactProxy extends proxy(HeroArtifactProto, paid) {
  static get Ins(): HeroArtifactProxy {
    return singleton(HeroArtifactProxy);
  }

  GetHeroArtifactInfoRResponse(message: HeroArtifactProto.GetHeroArtifactInfoR_HeroArtifact_S2C): void {
    HeroArtifactModule.Ins.updateAll(message);
  }

  HeroArtifactPutOnRResponse(): void {
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  }

  HeroArtifactPutDownRResponse(): void {
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyPutOnAndDown);
  }

  HeroArtifactListPPush({ heroArtifactList }: HeroArtifactProto.HeroArtifactListP_HeroArtifact_S2C): void {
    HeroArtifactModule.Ins.updateArtifactByList(heroArtifactList ?? []);
  }

  ArtifactHistoryListPPush({ historyList }: HeroArtifactProto.ArtifactHistoryListP_HeroArtifact_S2C): void {
    HeroArtifactModule.Ins.addHistory((historyList ?? []).map(({ code = 0 }) => code));
  }

  HeroArtifactNewUpStarRResponse(message: HeroArtifactProto.HeroArtifactNewUpStarR_HeroArtifact_S2C): void {
    HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.ToyUpStar, message.heroArtifact);
  }

  HeroArtifactRollbackRResponse(message: HeroArtifactProto.HeroArtifactRollbackR_HeroArtifact_S2C): void {
    const { clientReward, heroArtifactList } = message;
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
    HeroArtifactModule.Ins.updateArtifactByList(heroArtifactList ?? []);
  }

  GetHeroArtifactStarPointRResponse(message: HeroArtifactProto.GetHeroArtifactStarPointR_HeroArtifact_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    HeroArtifactModule.Ins.commonInfo = message.commonInfo;
  }
}

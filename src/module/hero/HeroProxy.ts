import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroProto from '#proxy/HeroProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { EHeroEventType } from './EHeroEventType';
import { HeroModule } from './HeroModule';

/** What has changed comes by pushes before the answers: these bring what was paid. */
@ProxyRegister
export class HeroProxy extends proxy(HeroProto, paid) {
  static get Ins(): HeroProxy {
    return singleton(HeroProxy);
  }

  GetHeroInfoRResponse(message: HeroProto.GetHeroInfoR_Hero_S2C): void {
    HeroModule.Ins.onGetHeroInfoRequestR(message);
  }

  GetHeroPutOnInfoRResponse({ slots }: HeroProto.GetHeroPutOnInfoR_Hero_S2C): void {
    HeroModule.Ins.setPlaces(slots ?? []);
  }

  GetHeroCommonInfoRResponse(message: HeroProto.GetHeroCommonInfoR_Hero_S2C): void {
    HeroModule.Ins.onGetHeroCommonInfoR(message);
  }

  GetHeroLastestInfoRResponse({ heroList }: HeroProto.GetHeroLastestInfoR_Hero_S2C): void {
    HeroModule.Ins.addHeroes(heroList ?? []);
  }

  AwakeHeroRResponse(): void {
    HeroModule.Ins.dispatchEvent(EHeroEventType.HeroAwawkSuccess);
  }

  GetHeroStarHandBookPointRResponse(message: HeroProto.GetHeroStarHandBookPointR_Hero_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    HeroModule.Ins.handbook.setClaimed(message.starPoints ?? []);
  }

  GetHeroStarHandBookRewardRResponse(message: HeroProto.GetHeroStarHandBookRewardR_Hero_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward, undefined, true);
    HeroModule.Ins.handbook.setLastReward(message.starReward ?? 0);
  }

  HeroRollbackRResponse({ clientReward, hero }: HeroProto.HeroRollbackR_Hero_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
    if (hero) HeroModule.Ins.addHero(hero);
  }

  HeroInfoPPush({ heroList }: HeroProto.HeroInfoP_Hero_S2C): void {
    HeroModule.Ins.addHeroes(heroList ?? []);
  }

  SingleHeroInfoPPush({ hero }: HeroProto.SingleHeroInfoP_Hero_S2C): void {
    if (hero) HeroModule.Ins.addHero(hero);
  }

  HeroPutOnInfoPPush({ slots }: HeroProto.HeroPutOnInfoP_Hero_S2C): void {
    HeroModule.Ins.setPlaces(slots ?? []);
  }

  HeroHistoryListPPush({ historyList }: HeroProto.HeroHistoryListP_Hero_S2C): void {
    HeroModule.Ins.addHistory(historyList ?? []);
  }
}

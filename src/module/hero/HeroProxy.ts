/*
 * Connects the server's hero messages to HeroModule, which holds the heroes, their history and the
 * handbook. Named parts of the data go straight to a module method, while the response methods
 * deal with answers that also carry a reward or an event. This file and HeroModule import each
 * other, so both reach the other's singleton only inside functions; using it while the files load
 * could fail.
 */
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as HeroProto from '#proxy/HeroProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { fetchGear } from '../gear/fetchGear';
import { EHeroEventType } from './EHeroEventType';
import { HeroModule } from './HeroModule';

const { HeroPutDownType_Hero_Enum: PutDown } = HeroProto;

@ProxyRegister
export class HeroProxy extends proxy(
  HeroProto,
  {
    ...costHandlers,
    heroList: (heroList) => HeroModule.Ins.onGetHeroInfoRequestR({ heroList }),
    changedHeroes: (heroes) => HeroModule.Ins.addHeroes(heroes),
    slots: (slots) => HeroModule.Ins.setPositions(slots),
    historyList: (entries) => HeroModule.Ins.addHeroHistory(entries),
  },
  {
    /**
     * Requests the current data of the changed heroes and of the whole formation, because heroes in the formation can
     * make each other stronger.
     */
    changedHeroes(proxy, done, { uuid, type, heirUuid, slots = [] }) {
      if (type === PutDown.Inherit) fetchGear();
      // Missing uuids drop out, but a hero can appear twice. If A changes without an heir or slots
      // while A and B are in the formation, the request names A, A and B.
      const heroes = [{ uuid }, { uuid: heirUuid }, ...Array.from(slots), ...HeroModule.Ins.getOnPosHerosInfo()];
      proxy.GetHeroLastestInfoRequest({ uuids: heroes.flatMap((hero) => hero.uuid ?? []) }, [], done);
    },
  },
) {
  static get Ins(): HeroProxy {
    return singleton(HeroProxy);
  }

  GetHeroCommonInfoRResponse(message: HeroProto.GetHeroCommonInfoR_Hero_S2C): void {
    HeroModule.Ins.onGetHeroCommonInfoR(message);
  }

  AwakeHeroRResponse(): void {
    HeroModule.Ins.dispatchEvent(EHeroEventType.HeroAwawkSuccess);
  }

  /**
   * The claimed code comes from the request that belongs to this answer; the answer itself is read
   * only for the reward.
   */
  GetHeroStarHandBookPointRResponse(
    { clientReward }: HeroProto.GetHeroStarHandBookPointR_Hero_S2C,
    _cache: CacheArgs,
    { code = 0 }: HeroProto.GetHeroStarHandBookPoint_Hero_C2S,
  ): void {
    EntityDataParser.Ins.applyReward(clientReward);
    HeroModule.Ins.handbook.addClaimed([code]);
  }

  GetHeroStarHandBookRewardRResponse(
    { clientReward }: HeroProto.GetHeroStarHandBookRewardR_Hero_S2C,
    _cache: CacheArgs,
    { id = 0 }: HeroProto.GetHeroStarHandBookReward_Hero_C2S,
  ): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
    HeroModule.Ins.handbook.setLastRewardId(id);
  }

  /**
   * The returned hero replaces the record with the same uuid. If the answer has no hero, only the
   * reward is applied.
   */
  HeroRollbackRResponse({ clientReward, hero }: HeroProto.HeroRollbackR_Hero_S2C): void {
    EntityDataParser.Ins.applyReward(clientReward);
    if (hero) HeroModule.Ins.addHero(hero);
  }

  SingleHeroInfoPPush({ hero }: HeroProto.SingleHeroInfoP_Hero_S2C): void {
    if (hero) HeroModule.Ins.addHero(hero);
  }
}

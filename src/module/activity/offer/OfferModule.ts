import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { ExclusiveGroup } from '#core/manager/Exclusion';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PACKS, type PackCode, packsIn } from '#rules/activities/packs';
import { CommonModule, MutuallyExclusiveViewOrder } from '../../common/CommonModule';
import { HomeNewsOrder } from '../../common/HomeNews';
import { GuideModule } from '../../guide/GuideModule';
import { ActivityConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

const OFFERS = [...PACKS, Code.Newfirstrecharge] as const;
export type OfferCode = (typeof OFFERS)[number];

/** Something that may open by itself. */
interface Fresh {
  /** Names it among what has opened on this device. */
  readonly id: number;
  readonly isQuiet: boolean;
  readonly giftCode?: number;
}

/** Under that name the device remembers what has opened. Those that come once in a lifetime share a list. */
const cacheOf = (code: OfferCode): string =>
  code === Code.CareerGift || code === Code.Newfirstrecharge ? 'ActivityUnlockShowed' : `act${code}Showed`;

/** Lets offers open by themselves: each once, at home, and while nothing else wants to be seen. */
@MVCRegister
@RefClass
export class OfferModule extends BaseModule {
  static get Ins(): OfferModule {
    return singleton(OfferModule);
  }

  private get views(): string[] {
    return OFFERS.flatMap((code) => ActivityConfig.Ins.getConfig(code)?.view ?? []);
  }

  override onEnterGame(): void {
    UIMgr.Ins.addMutuallyExclusive(ExclusiveGroup.Group1, this.views, MutuallyExclusiveViewOrder.Offer);
  }

  override onExitGame(): void {
    UIMgr.Ins.removeMutuallyExclusive(ExclusiveGroup.Group1, this.views);
  }

  /** Where the guide keeps quiet, so do they. */
  announce(code: OfferCode): void {
    if (!GuideModule.Ins.isSkip && this.findFresh(code).length > 0)
      CommonModule.Ins.tellAtHome(HomeNewsOrder.Offer, () => this.open(code));
  }

  private open(code: OfferCode): boolean {
    const fresh = this.findFresh(code);
    if (!ActivityModule.Ins.isOpen(code) || !fresh.length) return false;
    const ids = fresh.map(({ id }) => id);
    UserCacheMgr.Ins.saveData(cacheOf(code), [...this.shown(code), ...ids]);
    const loud = fresh.findLast(({ isQuiet }) => !isQuiet);
    if (loud) ActivityModule.Ins.openViewByCode(code, { giftCode: loud.giftCode });
    return loud !== undefined;
  }

  private shown(code: OfferCode): readonly number[] {
    return UserCacheMgr.Ins.getData<number[]>(cacheOf(code)) ?? [];
  }

  private findFresh(code: OfferCode): Fresh[] {
    const shown = this.shown(code);
    return this.findAll(code).filter(({ id }) => !shown.includes(id));
  }

  private findAll(code: OfferCode): Fresh[] {
    if (code === Code.Newfirstrecharge) {
      const { lDt = 0, isQuiet = false } = ActivityModule.Ins.getData(code) ?? {};
      return lDt ? [] : [{ id: code, isQuiet }];
    }
    return packsOf(code).map(({ code: giftCode, endDt, isQuiet }) => {
      // Stages come once, all others may come again.
      const id = code === Code.CareerGift ? code : code === Code.PassGift ? giftCode : endDt;
      return { id, isQuiet, giftCode };
    });
  }
}

function packsOf(code: PackCode) {
  const data = ActivityModule.Ins.getData(code);
  const packs = packsIn(data, TimerManager.Ins.getServerTime());
  return packs.map((pack) => ({ ...pack, isQuiet: data?.quiet?.includes(pack.code) ?? false }));
}

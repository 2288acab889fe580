import { getUnlockedPortraitsKey } from '#config/portraits';
import { HeroDermaLO, HeroLO } from '#config/tables/hero';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Json } from '#extension/collection/Json';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HeroDerma_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { registerStore } from '../../entity/entityStores';
import { hasSeenCostume } from '../../growth/wardrobe/seenCostumes';

export enum HeroDermaModuleEventType {
  DermaInfoUpdate,
}

/** The hero skins that the player owns. */
@MVCRegister
@RefClass
export class HeroDermaModule extends BaseModule<Events<HeroDermaModuleEventType>> {
  static get Ins(): HeroDermaModule {
    return singleton(HeroDermaModule);
  }

  private readonly dermas = new Map<number, HeroDerma_GameDef_S2C>();
  /** Skins whose handbook points have been claimed. */
  private claimedSkins: ReadonlySet<number> = new Set();

  /** Key that changes when the player unlocks the portrait of another skin. */
  get curAvatarHash(): string {
    return getUnlockedPortraitsKey(Entity.EEntityTypeDerma, (code) => this.dermas.has(code));
  }

  override onExitGame(): void {
    this.dermas.clear();
    this.claimedSkins = new Set();
  }

  /** Replaces all skins with the server's list. */
  updateDermas(dermas: readonly HeroDerma_GameDef_S2C[]): void {
    this.dermas.clear();
    this.addDermas(dermas);
  }

  addDermas(dermas: readonly HeroDerma_GameDef_S2C[]): void {
    for (const derma of dermas) this.dermas.set(derma.code ?? 0, derma);
    NoticeMgr.Ins.updateNotice(NoticeType.PLAYER_AVATAR_HEROSKIN);
    this.dispatchEvent(HeroDermaModuleEventType.DermaInfoUpdate);
  }

  updateClaimedSkins(codes: Iterable<number>): void {
    this.claimedSkins = new Set(codes);
    this.dispatchEvent(HeroDermaModuleEventType.DermaInfoUpdate);
  }

  addClaimedSkin(code: number): void {
    this.updateClaimedSkins([...this.claimedSkins, code]);
  }

  checkSkinHasPoint(code: number): boolean {
    return this.dermas.has(code) && !this.claimedSkins.has(code);
  }

  getDermaInfoByCode(code: number): HeroDerma_GameDef_S2C | undefined {
    return this.dermas.get(code);
  }

  /** Whether the player can pay for a skin and doesn't own it yet. */
  canBuySkin({ code, costs }: HeroDermaLO): boolean {
    return !this.dermas.has(code) && EntityDataLoader.Ins.checkEnough(Json.parse(costs) ?? []);
  }

  /** Whether this hero has a skin that the player can buy and hasn't looked at yet. */
  isHeroCanActiveSkin(heroCode: number | undefined): boolean {
    return getHeroSkinCfgsByCode(heroCode).some((skin) => this.canBuySkin(skin) && !hasSeenCostume(skin.code));
  }
}

/** Returns all skins of a hero. */
export function getHeroSkinCfgsByCode(heroCode = 0): HeroDermaLO[] {
  const { subType } = HeroLO.get(heroCode) ?? {};
  return HeroDermaLO.store.getValues().filter((skin) => skin.subType === subType);
}

registerStore(Entity.EEntityTypeDerma, {
  count: (code) => (HeroDermaModule.Ins.getDermaInfoByCode(code) ? 1 : 0),
  add: (dermas) => HeroDermaModule.Ins.addDermas(dermas),
  remove() {},
});

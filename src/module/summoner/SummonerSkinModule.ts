import { scaleAmounts } from '#config/growth/costs';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { getUnlockedPortraitsKey } from '#config/portraits';
import { AvatarLO } from '#config/tables/item';
import { SummonerDermaLO } from '#config/tables/summoner';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Json } from '#extension/collection/Json';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SummonerDerma_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { registerStore } from '../entity/entityStores';
import { CostumeState as SummonerSkinState } from '../growth/wardrobe/Costume';
import { hasSeenCostume } from '../growth/wardrobe/seenCostumes';
import { SummonerModule } from './SummonerModule';

export { SummonerSkinState };

/** Fraction of a skin's price that the player must own for the skin to count as nearly affordable. */
const NEARLY_AFFORDABLE_RATIO = 0.75;

export enum SummonerSkinModuleEventType {
  SkinInfoUpdate,
}

/** The leader's skins. Every player owns the first one. */
@MVCRegister
@RefClass
export class SummonerSkinModule extends BaseModule<Events<SummonerSkinModuleEventType>> {
  static get Ins(): SummonerSkinModule {
    return singleton(SummonerSkinModule);
  }

  private readonly skins = new Map<number, SummonerDerma_GameDef_S2C>();
  /** Codes of the skins whose handbook points have been claimed. */
  private handbookList: ReadonlySet<number> = new Set();

  /**
   * Identifies the set of portraits that the player's skins unlock. The value changes when the player gets another
   * skin.
   */
  get curAvatarHash(): string {
    return getUnlockedPortraitsKey(Entity.EEntityTypeSummonerDerma, (code) => this.checkSkinHasGet(code));
  }

  /** Name of the leader. It is always the name of the first skin, even if another skin is in use. */
  get summonerName(): string {
    return AvatarLO.get(SummonerUtils.getDefaultSkin())?.name ?? '';
  }

  /** Code of the skin in use. */
  get currentSkin(): number {
    return SummonerModule.Ins.info?.dermaCode || SummonerUtils.getDefaultSkin();
  }

  override onExitGame(): void {
    this.skins.clear();
    this.handbookList = new Set();
  }

  /** Replaces all known skins with the server's list. */
  updateSkins(skins: readonly SummonerDerma_GameDef_S2C[]): void {
    this.skins.clear();
    this.addSkins(skins);
  }

  addSkins(skins: readonly SummonerDerma_GameDef_S2C[]): void {
    for (const skin of skins) this.skins.set(skin.code ?? 0, skin);
    NoticeMgr.Ins.updateNotice(NoticeType.PLAYER_AVATAR_SUMMONERSKIN);
    this.dispatchEvent(SummonerSkinModuleEventType.SkinInfoUpdate);
  }

  updateHandbook(codes: Iterable<number>): void {
    this.handbookList = new Set(codes);
    this.dispatchEvent(SummonerSkinModuleEventType.SkinInfoUpdate);
  }

  addStarPoint(code: number): void {
    this.updateHandbook([...this.handbookList, code]);
  }

  /** Skins that the handbook shows. */
  getHandBookConfig(): SummonerDermaLO[] {
    return SummonerDermaLO.store.getValues();
  }

  checkSkinHasReceive(code: number): boolean {
    return this.handbookList.has(code);
  }

  checkSkinHasPoint(code: number): boolean {
    return this.checkSkinHasGet(code) && !this.checkSkinHasReceive(code);
  }

  getSkin(code: number): SummonerDerma_GameDef_S2C | undefined {
    return this.skins.get(code);
  }

  checkSkinHasGet(code: number): boolean {
    return this.skins.has(code) || SummonerDermaLO.get(code)?.startDerma === 1;
  }

  getSkinState({ code, costs }: SummonerDermaLO): SummonerSkinState {
    if (code === this.currentSkin) return SummonerSkinState.weared;
    if (this.checkSkinHasGet(code)) return SummonerSkinState.actived;
    const canAfford = EntityDataLoader.Ins.checkEnough(Json.parse(costs) ?? []);
    return canAfford ? SummonerSkinState.canActive : SummonerSkinState.unActive;
  }

  /** Model name of the skin in use; '' if it has none. */
  getSummonCurWearSkin(): string {
    return AvatarLO.get(this.currentSkin)?.model ?? '';
  }

  /** Whether the player can pay most of the price of any skin that they don't own yet. */
  isSkinNearlyAffordable(): boolean {
    const missingSkins = SummonerDermaLO.store.getValues().filter(({ code }) => !this.checkSkinHasGet(code));
    return missingSkins.some(({ costs }) =>
      EntityDataLoader.Ins.checkEnough(scaleAmounts(Json.parse(costs) ?? [], NEARLY_AFFORDABLE_RATIO)),
    );
  }

  /** Whether the player can afford a skin that they haven't looked at yet. */
  skinCanActRedPoint(): boolean {
    return SummonerDermaLO.store
      .getValues()
      .some((row) => this.getSkinState(row) === SummonerSkinState.canActive && !hasSeenCostume(row.code));
  }
}

registerStore(Entity.EEntityTypeSummonerDerma, {
  count: (code) => (SummonerSkinModule.Ins.checkSkinHasGet(code) ? 1 : 0),
  add: (skins) => SummonerSkinModule.Ins.addSkins(skins),
  remove() {},
});

import { nextToy, toyStarCost } from '#config/growth/gear/toys';
import type { EntityTriple } from '#config/schema/entities';
import { HeroArtifactLO } from '#config/tables/toy';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenOpen } from '#core/unlock/fetchWhenOpen';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum } from '#proxy/CommonProto';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import type {
  GetHeroArtifactInfoR_HeroArtifact_S2C,
  HeroArtifactCommonInfo_HeroArtifact_S2C,
} from '#proxy/HeroArtifactProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { keep } from '../entity/keepers';
import { GearLinks } from './GearLinks';
import { countOf, GearChange, GearStore } from './GearStore';
import { HeroArtifactProxy } from './HeroArtifactProxy';

export enum HeroArtifactEventType {
  ArtifactListUpdate = 0,
  ArtifactHistoryListUpdate = 1,
  /** Points of the handbook were claimed. */
  ArtifactStarPoint = 2,
  ToyPutOnAndDown = 4,
  ToyUpStar = 5,
  /** Somebody wants to buy a toy of an exchange shop. */
  BuyToyInActView122 = 6,
}

interface Args {
  /** The toy as it is now: one from a stack has an id of its own from its first star on. */
  [HeroArtifactEventType.ToyUpStar]: [toy: Toy | undefined];
  [HeroArtifactEventType.BuyToyInActView122]: [rowId: number];
}

const kindOf = (code: number): number => HeroArtifactLO.get(code)?.subType ?? 0;

/** The player's toys. */
@MVCRegister
@RefClass
export class HeroArtifactModule extends BaseModule<Events<HeroArtifactEventType, Args>> {
  static get Ins(): HeroArtifactModule {
    return singleton(HeroArtifactModule);
  }

  readonly store = new GearStore<Toy>(
    Entity.EEntityTypeHeroArtifact,
    (change) => this.onChange(change),
    (onEnd) => HeroArtifactProxy.Ins.GetHeroArtifactInfoRequest([], onEnd),
    true,
  );
  /** Every code that the player has ever owned. */
  private readonly history = new Set<number>();
  /** The codes whose points of the handbook have been claimed. */
  private claimed: ReadonlySet<number> = new Set();
  /** Kinds of toys that the player has seen. */
  private readonly knownKinds = new Set<number>();
  private _commonInfo: HeroArtifactCommonInfo_HeroArtifact_S2C | undefined;

  get artifactList(): readonly Toy[] {
    return this.store.all;
  }

  get commonInfo(): HeroArtifactCommonInfo_HeroArtifact_S2C | undefined {
    return this._commonInfo;
  }

  set commonInfo(info: HeroArtifactCommonInfo_HeroArtifact_S2C | undefined) {
    this._commonInfo = info;
    this.claimed = new Set(info?.starPoints ?? []);
    this.dispatchEvent(HeroArtifactEventType.ArtifactStarPoint);
  }

  /** The toys that the handbook shows, each as it comes. */
  get heroArtifactBookConfig(): HeroArtifactLO[] {
    return HeroArtifactLO.store.getValues().filter(({ handbookShow }) => handbookShow);
  }

  override onEnterGame(): void {
    fetchWhenOpen(this, MODULE_Common_Enum.HeroArtifact, () => this.store.fetch());
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.bagToyRedpoint, this.hasRipeToy, this, MODULE_Common_Enum.HeroArtifact),
    );
  }

  override onExitGame(): void {
    this.store.clear();
    this.history.clear();
    this.claimed = new Set();
    this.knownKinds.clear();
    this._commonInfo = undefined;
  }

  /** Takes over all that the server knows. */
  updateAll({ heroArtifactList, historyList, commonInfo }: GetHeroArtifactInfoR_HeroArtifact_S2C): void {
    const codes = Array.from(historyList ?? [], ({ code = 0 }) => code);
    for (const code of codes) this.greet(code);
    this.addHistory(codes);
    this.store.update(heroArtifactList ?? [], true);
    this.commonInfo = commonInfo;
  }

  updateArtifactByList(toys: readonly Toy[]): void {
    this.store.update(toys);
  }

  /** Adds codes that the player has owned. */
  addHistory(codes: readonly number[]): void {
    for (const code of codes) this.history.add(code);
    this.dispatchEvent(HeroArtifactEventType.ArtifactHistoryListUpdate);
  }

  hasEverOwned(code: number): boolean {
    return this.history.has(code);
  }

  /** A toy gives a point of the handbook for each number of stars that the player has ever seen on it. */
  checkArtifactHasPoint(code: number): boolean {
    return this.history.has(code) && !this.claimed.has(code);
  }

  /** Nothing has been claimed for the toy yet, with however many stars. */
  checkOneArtifactIsFirstGetPoint(subType: number): boolean {
    return ![...this.claimed].some((code) => HeroArtifactLO.get(code)?.subType === subType);
  }

  /** The first toy of a kind is greeted, once. */
  isNewKind(code: number): boolean {
    return !this.knownKinds.has(kindOf(code));
  }

  /** Called when the player has seen a toy of its kind. */
  greet(code: number): void {
    this.knownKinds.add(kindOf(code));
  }

  getArtifact(uuid: string | undefined): Toy | undefined {
    return this.store.find(uuid);
  }

  getHeroArtifact(heroUuid: string | undefined): Toy | undefined {
    return this.store.wornBy(heroUuid)[0];
  }

  /** Returns how many toys of a code can pay for a star of this toy. The toy itself and toys in use don't count. */
  countCopies({ uuid }: Toy, code: number): number {
    const copies = this.freeOf(code);
    const isAmongThem = copies.some((copy) => copy.uuid === uuid);
    return countOf(copies) - (isAmongThem ? 1 : 0);
  }

  /** What the player must have for a toy's next star: its cost, and the toy itself if it counts as a copy. */
  getStarNeeds(toy: Toy): readonly EntityTriple[] {
    const { code = 0 } = toy;
    const itself = this.countFree(code) - this.countCopies(toy, code);
    return [[Entity.EEntityTypeHeroArtifact, code, itself], ...toyStarCost(code)];
  }

  isArtifactCanUpStar(toy: Toy | undefined): boolean {
    return (
      toy !== undefined && nextToy(toy.code) !== undefined && EntityDataLoader.Ins.checkEnough(this.getStarNeeds(toy))
    );
  }

  /** Somebody wears it, and it can take a star. */
  isRipe(toy: Toy): boolean {
    return Boolean(toy.heroUuid) && this.isArtifactCanUpStar(toy);
  }

  /** Whether nobody wears one of the toys. */
  hasFreeToy(): boolean {
    return this.artifactList.some(({ heroUuid }) => !heroUuid);
  }

  countFree(code: number): number {
    return countOf(this.freeOf(code));
  }

  /** Neither a hero nor a battle team has them. */
  private freeOf(code: number): Toy[] {
    return this.store.freeOf(code).filter(({ uuid = '' }) => !GearLinks.Ins.isInTeam(uuid));
  }

  private hasRipeToy(): boolean {
    return this.artifactList.some((toy) => this.isRipe(toy));
  }

  private onChange(change: GearChange): void {
    if (change !== GearChange.Pieces) return;
    const news = this.artifactList.map(({ code = 0 }) => code).filter((code) => !this.history.has(code));
    if (news.length) this.addHistory(news);
    this.dispatchEvent(HeroArtifactEventType.ArtifactListUpdate);
    NoticeMgr.Ins.updateNotice(NoticeType.bagToyRedpoint);
  }
}

keep(Entity.EEntityTypeHeroArtifact, {
  count: (code) => HeroArtifactModule.Ins.countFree(code),
  news: () => [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate],
  find: (uuid, playerId) => (playerId ? undefined : HeroArtifactModule.Ins.getArtifact(uuid)),
  all: () => HeroArtifactModule.Ins.artifactList,
  isRipe: (toy) => HeroArtifactModule.Ins.isRipe(toy),
  isNewKind: (code) => HeroArtifactModule.Ins.isNewKind(code),
  add: (toys) => HeroArtifactModule.Ins.store.gain(toys),
  take: (toys) => HeroArtifactModule.Ins.store.lose(toys),
});

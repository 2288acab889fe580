import { getNextToy, getToyStarCost } from '#config/growth/gear/toys';
import type { EntityTriple } from '#config/schema/entities';
import { HeroArtifactLO } from '#config/tables/toy';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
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
import { registerStore } from '../entity/entityStores';
import { GearHooks } from './GearHooks';
import { countPieces, GearChange, GearStore } from './GearStore';
import { HeroArtifactProxy } from './HeroArtifactProxy';

export enum HeroArtifactEventType {
  ArtifactListUpdate = 0,
  ArtifactHistoryListUpdate = 1,
  /** Handbook points were claimed. */
  ArtifactStarPoint = 2,
  ToyPutOnAndDown = 4,
  ToyUpStar = 5,
  /** The player wants to buy a toy in an exchange shop. */
  BuyToyInActView122 = 6,
}

interface EventArgs {
  /** A toy has got a star. The event contains the upgraded toy, which has a new ID if it was taken from a stack. */
  [HeroArtifactEventType.ToyUpStar]: [toy: Toy | undefined];
  [HeroArtifactEventType.BuyToyInActView122]: [rowId: number];
}

const kindOf = (code: number): number => HeroArtifactLO.get(code)?.subType ?? 0;

/** The player's toys. */
@MVCRegister
@RefClass
export class HeroArtifactModule extends BaseModule<Events<HeroArtifactEventType, EventArgs>> {
  static get Ins(): HeroArtifactModule {
    return singleton(HeroArtifactModule);
  }

  readonly store = new GearStore<Toy>(
    Entity.EEntityTypeHeroArtifact,
    (change) => this.onChange(change),
    (onEnd) => HeroArtifactProxy.Ins.GetHeroArtifactInfoRequest([], onEnd),
    true,
  );
  /** Codes of all toys that the player has ever owned. */
  private readonly ownedCodes = new Set<number>();
  /** Codes whose handbook points have been claimed. */
  private claimedCodes: ReadonlySet<number> = new Set();
  /** Kinds of toys that the player has seen. */
  private readonly seenKinds = new Set<number>();
  private _commonInfo: HeroArtifactCommonInfo_HeroArtifact_S2C | undefined;

  get artifactList(): readonly Toy[] {
    return this.store.all;
  }

  get commonInfo(): HeroArtifactCommonInfo_HeroArtifact_S2C | undefined {
    return this._commonInfo;
  }

  set commonInfo(info: HeroArtifactCommonInfo_HeroArtifact_S2C | undefined) {
    this._commonInfo = info;
    this.claimedCodes = new Set(info?.starPoints ?? []);
    this.dispatchEvent(HeroArtifactEventType.ArtifactStarPoint);
  }

  /** Toys that the handbook shows, in the order of the table. */
  get heroArtifactBookConfig(): HeroArtifactLO[] {
    return HeroArtifactLO.store.getValues().filter(({ handbookShow }) => handbookShow);
  }

  override onEnterGame(): void {
    fetchWhenUnlocked(this, MODULE_Common_Enum.HeroArtifact, () => this.store.fetch());
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.bagToyRedpoint, this.hasUpgradableToy, this, MODULE_Common_Enum.HeroArtifact),
    );
  }

  override onExitGame(): void {
    this.store.clear();
    this.ownedCodes.clear();
    this.claimedCodes = new Set();
    this.seenKinds.clear();
    this._commonInfo = undefined;
  }

  /** Replaces all data with the server's. */
  updateAll({ heroArtifactList, historyList, commonInfo }: GetHeroArtifactInfoR_HeroArtifact_S2C): void {
    const codes = Array.from(historyList ?? [], ({ code = 0 }) => code);
    for (const code of codes) this.markKindSeen(code);
    this.addHistory(codes);
    this.store.update(heroArtifactList ?? [], true);
    this.commonInfo = commonInfo;
  }

  updateArtifactByList(toys: readonly Toy[]): void {
    this.store.update(toys);
  }

  /** Adds codes that the player has owned. */
  addHistory(codes: readonly number[]): void {
    for (const code of codes) this.ownedCodes.add(code);
    this.dispatchEvent(HeroArtifactEventType.ArtifactHistoryListUpdate);
  }

  hasEverOwned(code: number): boolean {
    return this.ownedCodes.has(code);
  }

  /**
   * Whether a handbook point can be claimed for `code`. A toy has a different code for each number of stars, and each
   * code gives one point.
   */
  checkArtifactHasPoint(code: number): boolean {
    return this.ownedCodes.has(code) && !this.claimedCodes.has(code);
  }

  /** Whether the player has never claimed a handbook point for this kind of toy, with any number of stars. */
  checkOneArtifactIsFirstGetPoint(subType: number): boolean {
    return ![...this.claimedCodes].some((code) => HeroArtifactLO.get(code)?.subType === subType);
  }

  /** Whether the player hasn't seen this kind of toy yet. The first one is presented in a view of its own. */
  isNewKind(code: number): boolean {
    return !this.seenKinds.has(kindOf(code));
  }

  /** Marks the toy's kind as seen. */
  markKindSeen(code: number): void {
    this.seenKinds.add(kindOf(code));
  }

  getArtifact(uuid: string | undefined): Toy | undefined {
    return this.store.find(uuid);
  }

  getHeroArtifact(heroUuid: string | undefined): Toy | undefined {
    return this.store.piecesWornBy(heroUuid)[0];
  }

  /** Returns how many toys of `code` can pay for a star of this toy. The toy itself and toys in use don't count. */
  countCopies({ uuid }: Toy, code: number): number {
    const copies = this.freeCopiesOf(code);
    const isSelfIncluded = copies.some((copy) => copy.uuid === uuid);
    return countPieces(copies) - (isSelfIncluded ? 1 : 0);
  }

  /**
   * Returns everything that a toy's next star needs. If the free copies include the toy itself, one more copy is
   * needed, because a toy can't pay for its own star.
   */
  getStarNeeds(toy: Toy): readonly EntityTriple[] {
    const { code = 0 } = toy;
    const selfCount = this.countFreeCopies(code) - this.countCopies(toy, code);
    return [[Entity.EEntityTypeHeroArtifact, code, selfCount], ...getToyStarCost(code)];
  }

  isArtifactCanUpStar(toy: Toy | undefined): boolean {
    return (
      toy !== undefined &&
      getNextToy(toy.code) !== undefined &&
      EntityDataLoader.Ins.checkEnough(this.getStarNeeds(toy))
    );
  }

  /** Whether a hero wears the toy and it can get a star. */
  isWornAndUpgradable(toy: Toy): boolean {
    return Boolean(toy.heroUuid) && this.isArtifactCanUpStar(toy);
  }

  /** Whether the player has a toy that no hero wears. */
  hasFreeToy(): boolean {
    return this.artifactList.some(({ heroUuid }) => !heroUuid);
  }

  countFreeCopies(code: number): number {
    return countPieces(this.freeCopiesOf(code));
  }

  /** Toys of `code` that neither a hero nor a battle team uses. */
  private freeCopiesOf(code: number): Toy[] {
    return this.store.freePiecesOf(code).filter(({ uuid = '' }) => !GearHooks.Ins.isInTeam(uuid));
  }

  private hasUpgradableToy(): boolean {
    return this.artifactList.some((toy) => this.isWornAndUpgradable(toy));
  }

  private onChange(change: GearChange): void {
    if (change !== GearChange.Pieces) return;
    const newCodes = this.artifactList.map(({ code = 0 }) => code).filter((code) => !this.ownedCodes.has(code));
    if (newCodes.length) this.addHistory(newCodes);
    this.dispatchEvent(HeroArtifactEventType.ArtifactListUpdate);
    NoticeMgr.Ins.updateNotice(NoticeType.bagToyRedpoint);
  }
}

registerStore(Entity.EEntityTypeHeroArtifact, {
  count: (code) => HeroArtifactModule.Ins.countFreeCopies(code),
  changeEvent: () => [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate],
  find: (uuid, playerId) => (playerId ? undefined : HeroArtifactModule.Ins.getArtifact(uuid)),
  all: () => HeroArtifactModule.Ins.artifactList,
  hasPendingAction: (toy) => HeroArtifactModule.Ins.isWornAndUpgradable(toy),
  isNewKind: (code) => HeroArtifactModule.Ins.isNewKind(code),
  add: (toys) => HeroArtifactModule.Ins.store.addReward(toys),
  remove: (toys) => HeroArtifactModule.Ins.store.subtractCost(toys),
});

import { HeroUtils } from '#config/growth/HeroUtils';
import { getUnlockedPortraitsKey } from '#config/portraits';
import { HeroHandbookLO, HeroLO } from '#config/tables/hero';
import { AvatarLO, ItemLO } from '#config/tables/item';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RandomUtils } from '#core/utils/RandomUtils';
import { FORMATION_SIZE } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import { Json } from '#extension/collection/Json';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { HeroCommonInfo_Hero_S2C, HeroHistoryInfo_Hero_S2C, SlotUuidInfo_Hero_S2C } from '#proxy/HeroProto';
import { EPropType_Prop_Enum } from '#proxy/PropProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { registerStore } from '../entity/entityStores';
import { registerExperience } from '../entity/experienceStores';
import { RuneModule } from '../gear/RuneModule';
import { SummonerModule } from '../summoner/SummonerModule';
import { HeroDermaModule } from './derma/HeroDermaModule';
import { EHeroEventType, type HeroEvents } from './EHeroEventType';
import { HeroHandbook } from './HeroHandbook';
import { HeroProxy } from './HeroProxy';
import { registerHeroDots } from './heroDots';
import { registerPutDownHandlers } from './putDown/putDownHero';
import { canUseWildShards, shardNeedOf } from './star/shards';
import { registerGearJumps } from './train/registerGearJumps';

/** The player's heroes. Records are replaced, never changed, so an old record still shows the former state. */
@MVCRegister
@RefClass
export class HeroModule extends BaseModule<HeroEvents> {
  static get Ins(): HeroModule {
    return singleton(HeroModule);
  }

  readonly MaxFormationHeroNum = FORMATION_SIZE;
  readonly handbook = new HeroHandbook(() => this.dispatchEvent(EHeroEventType.HeroStarHandBookPoint));
  private readonly heroes = new Dictionary<string, Hero>();
  private readonly heroHistory = new Dictionary<number, HeroHistoryInfo_Hero_S2C>();
  private commonInfo: HeroCommonInfo_Hero_S2C | undefined;
  private hasReceivedHeroes = false;

  /** Whether the client has received the player's heroes since the player entered the game. */
  get getHeroInfoRequestDone(): boolean {
    return this.hasReceivedHeroes;
  }

  /** The player's heroes, in the order in which they were added. */
  get heroList(): Hero[] {
    return this.heroes.getValues().getArray();
  }

  /** Uuids by position in the formation; '' for a free position. */
  get uuidListOnPos(): string[] {
    const uuids = Array.from({ length: FORMATION_SIZE }, () => '');
    for (const [uuid, { pos = 0 }] of this.heroes) if (pos > 0) uuids[pos - 1] = uuid;
    return uuids;
  }

  get historyHeroInfo(): Dictionary<number, HeroHistoryInfo_Hero_S2C> {
    return this.heroHistory;
  }

  /** Codes of the items that can be used as shards of any hero of a colour, by this colour. */
  get heroColor2UpStarItemCodeMap(): Readonly<Record<number, number>> {
    const items = ItemLO.store.getValues().filter(({ type }) => type === EPropType_Prop_Enum.EPropTypeSecondChip);
    return Object.fromEntries(items.map(({ color, id }) => [color, id]));
  }

  /** Key that changes when the player unlocks the portrait of another hero. */
  get curAvatarHash(): string {
    return getUnlockedPortraitsKey(Entity.EEntityTypeHero, (code) => this.containsHeroInHistroy(code));
  }

  override onEnterGame(): void {
    UnlockMgr.Ins.setCheck(Unlock.HeroLevel, (requiredLevel) =>
      this.heroList.some(({ level = 1 }) => level >= requiredLevel),
    );
    registerHeroDots(this);
    registerPutDownHandlers(this);
    registerGearJumps(this);
  }

  override onExitGame(): void {
    this.clearHeroes();
    this.heroHistory.clear();
    this.commonInfo = undefined;
    this.handbook.reset();
  }

  /** Replaces all heroes with the server's list. */
  onGetHeroInfoRequestR({ heroList }: { heroList?: readonly Hero[] }): void {
    this.clearHeroes();
    this.hasReceivedHeroes = true;
    this.addHeroes(heroList ?? []);
  }

  onGetHeroCommonInfoR({ info }: { info?: HeroCommonInfo_Hero_S2C }): void {
    this.commonInfo = info;
    this.heroHistory.clear();
    this.addHeroHistory(info?.historyList ?? []);
    this.handbook.reset(info);
    HeroDermaModule.Ins.updateDermas(info?.dermaList ?? []);
    HeroDermaModule.Ins.updateClaimedSkins(info?.dermaPoints ?? []);
  }

  addHero(hero: Hero): void {
    this.addHeroes([hero]);
  }

  /** Adds new heroes and replaces changed ones. */
  addHeroes(heroes: readonly Hero[]): void {
    const newCodes = heroes.filter(({ code = 0 }) => !this.containsHeroInHistroy(code));
    if (newCodes.length) this.addHeroHistory(newCodes.map(({ code }) => ({ code })));
    let isFormationChanged = false;
    for (const hero of heroes) {
      const { uuid = '', pos } = hero;
      isFormationChanged ||= Boolean(pos || this.heroes.getValue(uuid)?.pos);
      this.heroes.setValue(uuid, hero);
    }
    this.notifyHeroChange(isFormationChanged);
  }

  removeHeroes(uuids: readonly string[]): void {
    for (const uuid of uuids) this.heroes.remove(uuid);
    this.notifyHeroChange(true);
  }

  /** Sets the positions of the formation. Heroes that aren't in `slots` leave it. */
  setPositions(slots: readonly SlotUuidInfo_Hero_S2C[]): void {
    const positions = new Map(slots.map(({ pos = 0, uuid }) => [uuid, pos]));
    for (const [uuid, hero] of this.heroes) {
      const pos = positions.get(uuid) ?? 0;
      if (pos !== (hero.pos ?? 0)) this.heroes.setValue(uuid, { ...hero, pos });
    }
    this.notifyHeroChange(true);
  }

  addHeroHistory(entries: readonly HeroHistoryInfo_Hero_S2C[]): void {
    for (const entry of entries) this.heroHistory.setValue(entry.code ?? 0, entry);
    NoticeMgr.Ins.updateNotice(NoticeType.PLAYER_AVATAR_HERO);
    this.dispatchEvent(EHeroEventType.HeroStarHandBookPoint);
  }

  getHero(uuid: string | undefined): Hero | undefined {
    return uuid ? this.heroes.getValue(uuid) : undefined;
  }

  getHeroBySubType(subType: number): Hero | null {
    return this.heroes.find(({ code = 0 }) => HeroLO.get(code)?.subType === subType) ?? null;
  }

  hasHeroBySubType(subType: number): boolean {
    return this.getHeroBySubType(subType) !== null;
  }

  isHeroOnFormation(uuid: string): boolean {
    return Boolean(this.getHero(uuid)?.pos);
  }

  getOnPosHerosInfo(): Hero[] {
    return this.uuidListOnPos.flatMap((uuid) => this.getHero(uuid) ?? []);
  }

  containsHeroInHistroy(code: number): boolean {
    return this.heroHistory.contains(code);
  }

  /** The heroes that the handbook shows. */
  getHandBookAllConfig(): HeroHandbookLO[] {
    return HeroHandbookLO.store.getValues();
  }

  /** Professions of the heroes whose handbook points can be claimed. */
  get HeroBookRaceRedPoint(): ReadonlySet<number> {
    const codes = this.heroHistory.getKeys().filter((code) => this.checkHeroHasPoint(code));
    return new Set(codes.map((code) => HeroLO.get(code)?.profession ?? 0));
  }

  /**
   * Whether the player can claim a handbook point for this hero code. A hero has a different code for each number of
   * stars. Each code that the player has owned gives one point.
   */
  checkHeroHasPoint(code: number): boolean {
    return this.containsHeroInHistroy(code) && !this.handbook.isClaimed(code);
  }

  checkOneHeroIsFirstGetPoint(code: number): boolean {
    return this.checkHeroHasPoint(code) && !this.handbook.hasClaimedAnyStar(code);
  }

  getCommonInfo(): HeroCommonInfo_Hero_S2C | undefined {
    return this.commonInfo;
  }

  /** Requests the current strength of these heroes. */
  getLastestHeroInfo(uuids: readonly string[]): void {
    HeroProxy.Ins.GetHeroLastestInfoRequest({ uuids });
  }

  isHeroCanUpLevelOrUpSection(hero: Hero | undefined): boolean {
    if (!hero) return false;
    const { kind, cost, isBlocked } = HeroUtils.getNextStep(hero, SummonerModule.Ins.maxHeroLevel, () => false);
    return kind !== 'none' && !isBlocked && EntityDataLoader.Ins.checkEnough(cost);
  }

  /**
   * Whether the player can pay for the hero's next star. Shards that count for any hero can only be used for heroes in
   * the formation. Otherwise, every hero would show a red dot for the same shards.
   */
  isHeroCanUpStar({ code, pos }: Hero): boolean {
    const shardNeed = shardNeedOf(code);
    if (!shardNeed || !EntityDataLoader.Ins.checkEnough(shardNeed.otherCosts)) return false;
    return shardNeed.missing === 0 || (Boolean(pos) && canUseWildShards(shardNeed));
  }

  isHeroCanAwake(hero: Hero): boolean {
    const next = HeroUtils.getNextAwakening(hero);
    return next !== undefined && EntityDataLoader.Ins.checkEnough(Json.parse(next.cost) ?? []);
  }

  /** Whether the hero can get a star, an awakening, a skin or better runes. */
  isHeroCanGrow(hero: Hero): boolean {
    return (
      this.isHeroCanUpStar(hero) ||
      this.isHeroCanAwake(hero) ||
      HeroDermaModule.Ins.isHeroCanActiveSkin(hero.code) ||
      (Boolean(hero.pos) && RuneModule.Ins.checkOneHeroHaveRuneCanUp(hero.uuid))
    );
  }

  /** Plays one of the hero's voice lines: a random one if `index` is negative. */
  playHeroVoice(code: number, index = -1): void {
    const { talks = [] } = AvatarLO.get(HeroLO.get(code)?.avatarCode ?? 0) ?? {};
    const voice = talks[index < 0 ? RandomUtils.getRandomInt(0, talks.length - 1) : index];
    if (voice) AudioMgr.Ins.playVoice(voice);
  }

  private clearHeroes(): void {
    this.heroes.clear();
    this.hasReceivedHeroes = false;
  }

  private notifyHeroChange(isFormationChanged: boolean): void {
    this.dispatchEvent(EHeroEventType.HeroListUpdate);
    UnlockMgr.Ins.checkTimedUnlocks();
    if (isFormationChanged) this.dispatchEvent(EHeroEventType.OnFormationHeroInfoUpdate);
  }
}

registerStore(Entity.EEntityTypeHero, {
  find: (uuid, playerId) => (playerId ? undefined : HeroModule.Ins.getHero(uuid)),
  all: () => HeroModule.Ins.heroList,
  remainingCapacity: (code) => (HeroModule.Ins.hasHeroBySubType(HeroLO.get(code)?.subType ?? 0) ? 0 : 1),
  // Adds only heroes that the client doesn't know yet. The others may have been upgraded while their reward was shown.
  add: (heroes) => HeroModule.Ins.addHeroes(heroes.filter(({ uuid }) => !HeroModule.Ins.getHero(uuid))),
  remove: (uuids) => HeroModule.Ins.removeHeroes(uuids),
});

registerExperience(EExpType_Exp_Enum.EExpTypeHeroStarHandBook, {
  count: () => HeroModule.Ins.handbook.score,
  changeEvent: () => [HeroModule.Ins, EHeroEventType.HeroStarHandBookPoint],
  changeBy: (difference) => HeroModule.Ins.handbook.addScore(difference),
});

onGameData(GameDataOrder.Hero, ({ heroInfo, heroCommonInfo }) => {
  HeroModule.Ins.onGetHeroInfoRequestR(heroInfo ?? {});
  HeroModule.Ins.onGetHeroCommonInfoR(heroCommonInfo ?? {});
});

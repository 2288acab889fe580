import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { SummonerUpGradeLO } from '#config/tables/summoner';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import { Json } from '#extension/collection/Json';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { Summoner_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { SummonerSkinModule } from './SummonerSkinModule';

export enum SummonerModuleEventType {
  SummonerInfoUpdate = 0,
}

/** The player's leader: their own character, who accompanies the heroes. */
@MVCRegister
@RefClass
export class SummonerModule extends BaseModule<Events<SummonerModuleEventType>> {
  static get Ins(): SummonerModule {
    return singleton(SummonerModule);
  }

  private _info: Summoner_GameDef_S2C | undefined;

  get info(): Summoner_GameDef_S2C | undefined {
    return this._info;
  }

  get level(): number {
    return this._info?.level ?? 0;
  }

  /** Maximum level of the heroes. It rises when the leader reaches a new rank. A rank is a range of leader levels. */
  get maxHeroLevel(): number {
    return SummonerUtils.getMaxLevel(this._info?.sectionLevel);
  }

  /** Levels of the leader at which the current rank begins and ends. */
  get levelRange(): readonly [from: number, to: number] {
    const { sectionLevel = 0 } = this._info ?? {};
    return [sectionLevel > 0 ? SummonerUtils.getMaxLevel(sectionLevel - 1) : 0, this.maxHeroLevel];
  }

  /** Skills that the leader uses in fights, by slot number from 1. */
  get battleSkillMap(): Dictionary<number, number> {
    return this._info?.battleSkills ?? new Dictionary();
  }

  /** Damage of one tap in the idle campaign. */
  get clickAttack(): number {
    return SummonerUpGradeLO.get(this.level)?.attack ?? 0;
  }

  /** Attributes that the leader's level and rank add to all heroes. */
  get attributes(): AttrList {
    const { level, sectionLevel } = this._info ?? {};
    return SummonerUtils.getAttributes({ level, sectionLevel }).flat();
  }

  /** Price of the next destiny point; undefined if all points are lit. */
  get destinyPrice(): readonly EntityTriple[] | undefined {
    const nextPoint = SummonerUtils.getDestinyPath()[this._info?.destiny ?? 0];
    return nextPoint && (Json.parse(nextPoint.costs) ?? []);
  }

  override onExitGame(): void {
    this._info = undefined;
  }

  updateSummonerInfo(info: Summoner_GameDef_S2C): void {
    this._info = info;
    this.dispatchEvent(SummonerModuleEventType.SummonerInfoUpdate);
  }

  checkCanUpLevelOrUpSection(): boolean {
    if (!this._info) return false;
    const { kind, cost } = SummonerUtils.getNextStep(this._info, () => false);
    return kind !== 'none' && EntityDataLoader.Ins.checkEnough(cost);
  }

  /** Whether the player can light the next destiny point now. */
  checkDestinyActive(): boolean {
    const price = this._info && this.destinyPrice;
    return price !== undefined && EntityDataLoader.Ins.checkEnough(price);
  }
}

onGameData(GameDataOrder.Summoner, ({ summonerInfo }) => {
  SummonerSkinModule.Ins.updateSkins(summonerInfo?.dermaList ?? []);
  SummonerSkinModule.Ins.updateHandbook(summonerInfo?.dermaPoints ?? []);
  if (summonerInfo?.info) SummonerModule.Ins.updateSummonerInfo(summonerInfo.info);
});

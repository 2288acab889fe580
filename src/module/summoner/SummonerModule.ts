import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { SummonerUpGradeLO } from '#config/tables/summoner';
import { GameDataOrder, takeGameData } from '#core/game/gameData';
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

/** The player's own figure, which stands beside the heroes. */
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

  /** The level that his heroes can reach. */
  get heroLimit(): number {
    return SummonerUtils.getMaxLevel(this._info?.sectionLevel);
  }

  /** The levels at which his section begins and ends. */
  get levelRange(): readonly [from: number, to: number] {
    const { sectionLevel = 0 } = this._info ?? {};
    return [sectionLevel > 0 ? SummonerUtils.getMaxLevel(sectionLevel - 1) : 0, this.heroLimit];
  }

  /** The skills that he casts, by their slots from 1 on. */
  get battleSkillMap(): Dictionary<number, number> {
    return this._info?.battleSkills ?? new Dictionary();
  }

  /** What one tap does in the idle campaign. */
  get clickAttack(): number {
    return SummonerUpGradeLO.get(this.level)?.attack ?? 0;
  }

  /** What his level and his section give to all heroes. */
  get attributes(): AttrList {
    const { level, sectionLevel } = this._info ?? {};
    return SummonerUtils.getAttributes({ level, sectionLevel }).flat();
  }

  /** What the next point of his destiny costs; nothing when all of them shine. */
  get destinyPrice(): readonly EntityTriple[] | undefined {
    const next = SummonerUtils.getDestinyPath()[this._info?.destiny ?? 0];
    return next && (Json.parse(next.costs) ?? []);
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

  /** Whether the next point of his destiny can be lit. */
  checkDestinyActive(): boolean {
    const price = this._info && this.destinyPrice;
    return price !== undefined && EntityDataLoader.Ins.checkEnough(price);
  }
}

takeGameData(GameDataOrder.Summoner, ({ summonerInfo }) => {
  SummonerSkinModule.Ins.updateSkins(summonerInfo?.dermaList ?? []);
  SummonerSkinModule.Ins.updateHandbook(summonerInfo?.dermaPoints ?? []);
  if (summonerInfo?.info) SummonerModule.Ins.updateSummonerInfo(summonerInfo.info);
});

import { SummonerDermaLO, SummonerUpGradeLO } from '#config/tables/summoner';
import { GameDataOrder, takeGameData } from '#core/game/gameData';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { Summoner_GameDef_S2C } from '#proxy/GameDefProto';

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

  /** What one tap does in the idle campaign. */
  get clickAttack(): number {
    return SummonerUpGradeLO.get(this._info?.level ?? 0)?.attack ?? 0;
  }

  /** The skin that he wears. */
  get skin(): number {
    const isFirst = ({ startDerma }: SummonerDermaLO) => startDerma === 1;
    return this._info?.dermaCode || (SummonerDermaLO.store.getValues().find(isFirst)?.code ?? 0);
  }

  override onExitGame(): void {
    this._info = undefined;
  }

  updateSummonerInfo(info: Summoner_GameDef_S2C | undefined): void {
    this._info = info;
    this.dispatchEvent(SummonerModuleEventType.SummonerInfoUpdate);
  }
}

takeGameData(GameDataOrder.Summoner, ({ summonerInfo }) => SummonerModule.Ins.updateSummonerInfo(summonerInfo?.info));

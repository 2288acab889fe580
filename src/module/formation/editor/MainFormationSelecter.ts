import { JumpMgr } from '#core/jump/JumpMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../../hero/HeroModule';
import { HeroProxy } from '../../hero/HeroProxy';
import type { HeroPositions } from '../board/heroPositions';
import { FormationSelecter, toSlots } from './FormationSelecter';

/** The main team, which fights in the campaign. */
export class MainFormationSelecter extends FormationSelecter {
  readonly openFromBoard = (heroUuid: string) => JumpMgr.Ins.jumpTo('HeroChangePutDownPanel', { heroUuid });
  readonly openFromList = this.openFromBoard;

  protected override get heroes(): readonly Hero[] {
    return HeroModule.Ins.getOnPosHerosInfo();
  }

  protected override sendChange(positions: HeroPositions, uuid: string, onEnd: OnEnd): void {
    const pos = positions.get(uuid);
    if (!pos) HeroProxy.Ins.HeroPutDownRequest({ uuid }, [], onEnd);
    else if (this.getPositions().has(uuid))
      HeroProxy.Ins.HeroChangeFormationRequest({ slots: toSlots(positions) }, [], onEnd);
    else HeroProxy.Ins.HeroPutOnRequest({ uuid, pos }, [], onEnd);
  }
}

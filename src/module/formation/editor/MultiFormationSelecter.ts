import { JumpMgr } from '#core/jump/JumpMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { HeroPositions } from '../board/heroPositions';
import { BattleFormationModule } from '../teams/BattleFormationModule';
import { FormationSelecter, toSlots } from './FormationSelecter';

/** One of the battle teams. */
export class MultiFormationSelecter extends FormationSelecter {
  readonly helpId = Module.BattleFormation;

  constructor(private readonly teamId: number) {
    super();
  }

  readonly openFromBoard = (heroUuid: string) => this.open('BattleFormationMapChangePanel', heroUuid);
  readonly openFromList = (heroUuid: string) => this.open('BattleFormationTeamHeroTrainView', heroUuid);

  protected override get heroes(): readonly Hero[] {
    return BattleFormationModule.Ins.getHeroes(this.teamId);
  }

  protected override sendChange(positions: HeroPositions, _uuid: string, onEnd: OnEnd): void {
    const { teamId } = this;
    const team = BattleFormationModule.Ins.getTeam(teamId);
    const partners = new Map(team.map(({ uuid, partnerUuid }) => [uuid, partnerUuid]));
    const slots = toSlots(positions).map((slot) => ({ ...slot, partnerUuid: partners.get(slot.uuid) }));
    BattleFormationModule.Ins.changeTeam(teamId, slots, onEnd);
  }

  private open(view: string, heroUuid: string): void {
    JumpMgr.Ins.jumpTo(view, { heroUuid, teamId: this.teamId });
  }
}

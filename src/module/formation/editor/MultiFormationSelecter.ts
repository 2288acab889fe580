import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HeroModule } from '../../hero/HeroModule';
import type { Places } from '../board/places';
import { BattleFormationModule } from '../teams/BattleFormationModule';
import { FormationSelecter, slotsOf } from './FormationSelecter';

/** A battle team. */
export class MultiFormationSelecter extends FormationSelecter {
  readonly helpId = Module.BattleFormation;
  override readonly boardView = 'BattleFormationMapChangePanel';
  override readonly listView = 'BattleFormationTeamHeroTrainView';

  /** How strong heroes are that don't fight in the campaign, the client knows only when it has asked. */
  onTeamItemClick(): void {
    const uuids = [...this.getPlaces().keys()].filter((uuid) => !HeroModule.Ins.isHeroOnFormation(uuid));
    if (uuids.length) HeroModule.Ins.getLastestHeroInfo(uuids);
  }

  protected override send(places: Places, _uuid: string, onEnd: OnEnd): void {
    const { teamId } = this;
    const team = BattleFormationModule.Ins.getTeam(teamId);
    const partners = new Map(team.map(({ uuid, partnerUuid }) => [uuid, partnerUuid]));
    const slots = slotsOf(places).map((slot) => ({ ...slot, partnerUuid: partners.get(slot.uuid) }));
    BattleFormationModule.Ins.changeTeam(teamId, slots, onEnd);
  }
}

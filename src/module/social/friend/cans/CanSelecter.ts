import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { Places } from '../../../formation/board/places';
import { FormationSelecter, slotsOf } from '../../../formation/editor/FormationSelecter';
import { TeamFormationModule } from '../../../formation/teams/TeamFormationModule';
import { HeroModule } from '../../../hero/HeroModule';

/** Who fights for a can and guards it: the server hears of the team together with the attack. */
export class CanSelecter extends FormationSelecter {
  /** Nothing before the player has changed the last team. */
  private chosen: Places | undefined;

  constructor(private readonly moduleId: Module) {
    super();
  }

  get slots() {
    return slotsOf(this.getPlaces());
  }

  protected override get heroes(): readonly Hero[] {
    if (!this.chosen) return TeamFormationModule.Ins.getHeroes(this.moduleId);
    return Array.from(this.chosen, ([uuid, pos]) => ({ ...HeroModule.Ins.getHero(uuid), pos }) as Hero);
  }

  protected override send(places: Places, _uuid: string, onEnd: OnEnd): void {
    this.chosen = places;
    onEnd();
  }
}

import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { Places } from '../../../formation/board/places';
import { FormationSelecter, slotsOf } from '../../../formation/editor/FormationSelecter';
import { TeamFormationModule } from '../../../formation/teams/TeamFormationModule';
import { HeroModule } from '../../../hero/HeroModule';

/** Edits the team that captures and guards a can. The team isn't saved by itself, but sent with the capture request. */
export class CanSelecter extends FormationSelecter {
  /** Positions chosen by the player; undefined until the player changes the saved team. */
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

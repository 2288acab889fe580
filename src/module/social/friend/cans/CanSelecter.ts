import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { HeroPositions } from '../../../formation/board/heroPositions';
import { FormationSelecter, toSlots } from '../../../formation/editor/FormationSelecter';
import { TeamFormationModule } from '../../../formation/teams/TeamFormationModule';
import { HeroModule } from '../../../hero/HeroModule';

/** Edits the team that captures and guards a can. The team is saved by the capture request. */
export class CanSelecter extends FormationSelecter {
  /** Positions chosen by the player; undefined until the player changes the saved team. */
  private chosenPositions: HeroPositions | undefined;

  constructor(private readonly moduleId: Module) {
    super();
  }

  get slots() {
    return toSlots(this.getPositions());
  }

  protected override get heroes(): readonly Hero[] {
    if (!this.chosenPositions) return TeamFormationModule.Ins.getHeroes(this.moduleId);
    return Array.from(this.chosenPositions, ([uuid, pos]) => ({ ...HeroModule.Ins.getHero(uuid), pos }) as Hero);
  }

  protected override sendChange(places: HeroPositions, _uuid: string, onEnd: OnEnd): void {
    this.chosenPositions = places;
    onEnd();
  }
}

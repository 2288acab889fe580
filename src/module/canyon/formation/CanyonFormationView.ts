import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { TeamFormationModule } from '../../formation/teams/TeamFormationModule';
import { CanyonTeamEditor } from './CanyonTeamEditor';

/** Lets the player change the team between two waves. */
@RefClass
export class CanyonFormationView extends CanyonTeamEditor {
  protected get initialTeam(): readonly Hero[] {
    return TeamFormationModule.Ins.getHeroes(Module.Canyon);
  }

  override updateView(): void {
    super.updateView();
    this.label('format_tip_lb').string = '倒下的狗将不能再上阵，换上体力好的吧';
  }
}

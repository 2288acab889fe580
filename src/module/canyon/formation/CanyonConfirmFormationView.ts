import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../../hero/HeroModule';
import { CanyonTeamEditor } from './CanyonTeamEditor';

/** Lets the player choose the team with which a run begins. */
@RefClass
export class CanyonConfirmFormationView extends CanyonTeamEditor {
  /**
   * Heroes of the main formation. The saved team of the canyon isn't used, because heroes who fell in the last run are
   * missing there.
   */
  protected get initialTeam(): readonly Hero[] {
    return HeroModule.Ins.getOnPosHerosInfo();
  }

  override updateView(): void {
    super.updateView();
    this.label('format_tip_lb').string = '所有狗将都能上阵，伤势会带到下一波';
  }
}

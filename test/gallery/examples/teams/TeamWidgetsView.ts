/*
 * Shows sample heroes in two team boards, and a team component that is given a module instead of
 * heroes. The heroes arrive as the data of the view.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { heroLoaderOf } from '#module/common/hero/heroDisplay';
import { BattelFormation } from '#module/formation/teams/BattelFormation';
import { BattleFormationComponent } from '#module/formation/teams/BattleFormationComponent';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';

/** Widgets that show a team. */
@RefClass
export class TeamWidgetsView extends BaseView<readonly Hero[]> {
  override readonly skinName = 'gallery/prefabs/teamWidgetsView';

  override updateView(heroes: readonly Hero[]): void {
    this.component('board', BattelFormation).data = heroes.map(heroLoaderOf);
    // Takes just the second hero, to show a board that is mostly free. With fewer than two heroes
    // the list is empty.
    this.component('free_board', BattelFormation).data = heroes.slice(1, 2).map(heroLoaderOf);
    this.component('team', BattleFormationComponent).moduleId = Module.DailyFortress;
  }
}

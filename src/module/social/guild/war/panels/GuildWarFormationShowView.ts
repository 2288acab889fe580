/*
 * Shows the teams that the player has set for the guild war and their total strength. The editing
 * itself comes from withTeamEditor: updateView hands it a selecter bound to the guild war module,
 * and showTeam writes the strength of the team it receives.
 */
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { helpHandler } from '../../../../common/help/helpHandler';
import type { IFormationSelecter } from '../../../../formation/editor/IFormationSelecter';
import { ModuleFormationSelecter } from '../../../../formation/editor/ModuleFormationSelecter';
import { withTeamEditor } from '../../../../formation/editor/withTeamEditor';
import { GuildBaseView } from '../../GuildBaseView';

/** The player's teams for the guild war. If none are set, the main formation fights. */
@RefClass
export class GuildWarFormationShowView extends withTeamEditor(GuildBaseView) {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_formation_show_view';
  override isOpaque = true;

  /**
   * The call to super keeps the handlers that the editor registers; without it only the two
   * buttons below would respond.
   */
  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('helpBtn', helpHandler({ moduleId: Module.GuildWar }));
  }

  override updateView(): void {
    // Sets both layout values on the existing widget and leaves its others alone.
    Object.assign(this.component('fightGroup', Widget), { bottom: 42, horizontalCenter: 0 });
    this.editTeam(new ModuleFormationSelecter(Module.GuildWar));
  }

  protected override showTeam(team: IFormationSelecter): void {
    this.label('fightNum').string = NumberFormatUtils.formatNumStyle1(team.getFightCap());
  }
}

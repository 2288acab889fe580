/*
 * Keeps a label in step with the team of one feature and leads to the editor for that feature. The
 * owner sets `moduleId`; this and the events of `BattleFormationModule` all end in the same
 * redraw.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleFormationModule, BattleFormationModuleEventType, BattleFormationUtil } from './BattleFormationModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleFormationComponent: BattleFormationComponent;
  }
}

/** Shows the name of the team that a feature fights with, and opens the team editor. */
@RefClass
export class BattleFormationComponent extends BaseComponent {
  teamName: Label | null = null;
  formationBtn: GameButton | null = null;
  private _moduleId: Module | undefined;

  get moduleId(): Module | undefined {
    return this._moduleId;
  }

  set moduleId(moduleId: Module | undefined) {
    this._moduleId = moduleId;
    this.redraw();
  }

  override onEnable(): void {
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUseUpdate, this.redraw);
    // An update of a team can change the name too: when the chosen team becomes empty, `getTeamId`
    // falls back to the main team.
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, this.redraw);
    this.listen(this.formationBtn!, BtnEventType.OnTouchTap, this.openFormation);
    // Draws a `moduleId` that was set before the label was available.
    this.redraw();
  }

  private redraw(): void {
    // Compares with undefined, so a feature with the number 0 would still be drawn.
    if (!this.teamName || this._moduleId === undefined) return;
    const teamId = BattleFormationModule.Ins.getTeamId(this._moduleId);
    this.teamName.string = BattleFormationUtil.getTeamName(teamId);
  }

  private openFormation(): void {
    JumpMgr.Ins.jumpTo('HeroFormationView', { moduleId: this._moduleId });
  }
}

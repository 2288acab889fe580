import { ListView } from '#component/list/ListView';
import { ModuleHelpLO } from '#config/tables/module';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { type Margin, Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import { showRulesAt } from '../../common/help/helpHandler';
import {
  BattleFormationModule,
  BattleFormationModuleEventType,
  BattleFormationUtil,
  MAIN_TEAM,
} from '../teams/BattleFormationModule';
import { BattleFormationProxy } from '../teams/BattleFormationProxy';
import type { TeamTab } from './HeroFormationViewMultiTeamItem';
import type { IFormationSelecter } from './IFormationSelecter';
import { MainFormationSelecter } from './MainFormationSelecter';
import { MultiFormationSelecter } from './MultiFormationSelecter';
import { withTeamEditor } from './withTeamEditor';

export interface FormationRequest {
  /** Feature whose teams the player can edit. If missing, the player can only edit the main team. */
  readonly moduleId?: MODULE_Common_Enum;
  readonly notShowUseBtn?: boolean;
}

interface PageLayout {
  top: Margin;
  strengthWidget: Partial<Widget>;
  size: number;
}

/** Layout of the page if there are team tabs above the list of heroes. */
const LAYOUT_WITH_TABS: PageLayout = {
  top: '45.7%',
  strengthWidget: { top: 12, left: -13, bottom: null, horizontalCenter: null },
  size: 0.7,
};
const LAYOUT_WITHOUT_TABS: PageLayout = {
  top: '41%',
  strengthWidget: { top: null, left: null, bottom: 42, horizontalCenter: 0 },
  size: 1,
};

/** Screen for putting heroes on the positions of a team. */
@RefClass
export class HeroFormationView extends withTeamEditor(BaseView<FormationRequest | undefined>) {
  override readonly skinName = 'hero/prefabs/heroFormationView';
  private request: FormationRequest = {};
  private _curTeamId = MAIN_TEAM;
  private _selecterMap = new Map<number, IFormationSelecter>();

  override get strengthChangeNode(): Node | null {
    return this.getElm('fightGroup');
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('helpBtn', (_, [button]) => showRulesAt(button.node, { moduleId: this._curSelecter.helpId }));
    this.onTap('useFormationBtn', this.requestTeamUse);
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUseUpdate, this._onModuleTeamInfoUpdate);
  }

  override updateView(request: FormationRequest = {}): void {
    this.request = request;
    this._selecterMap = new Map(
      BattleFormationUtil.teamIds.map((id) => [
        id,
        id === MAIN_TEAM ? new MainFormationSelecter() : new MultiFormationSelecter(id),
      ]),
    );
    this._updateViewState();
    const team = request.moduleId ? BattleFormationModule.Ins.getTeamId(request.moduleId) : MAIN_TEAM;
    this._curTeamId = BattleFormationUtil.isTeamUnlock(team) ? team : MAIN_TEAM;
    this._onModuleTeamInfoUpdate();
    this._onMultiTeamItemClick(this._curTeamId, true);
  }

  protected override showTeam(team: IFormationSelecter): void {
    this.label('fightNum').string = NumberFormatUtils.formatNumStyle1(team.getFightCap());
  }

  private _updateViewState(): void {
    const hasTabs = this.request.moduleId !== undefined && BattleFormationUtil.teamIds.length > 1;
    const { top, strengthWidget, size: strengthScale } = hasTabs ? LAYOUT_WITH_TABS : LAYOUT_WITHOUT_TABS;
    this.node('multiTeamList').active = hasTabs;
    this.node('holdHint').active = !hasTabs;
    this.component('middle', Widget).top = top;
    Object.assign(this.component('fightGroup', Widget), strengthWidget);
    this.node('fightGroup').scale = strengthScale;
  }

  private tabDataOf(teamId: number): TeamTab {
    const { moduleId } = this.request;
    return {
      teamId,
      teamName: BattleFormationUtil.getTeamName(teamId),
      selected: teamId === this._curTeamId,
      isCurTeam: moduleId !== undefined && teamId === BattleFormationModule.Ins.getTeamId(moduleId),
      onClick: (id) => this._onMultiTeamItemClick(id),
    };
  }

  /** Called when a feature has switched to another team. */
  private _onModuleTeamInfoUpdate(): void {
    this.component('multiTeamList', ListView).dataProvider = BattleFormationUtil.teamIds.map((id) =>
      this.tabDataOf(id),
    );
    this.showUseBtn();
  }

  private _onMultiTeamItemClick(teamId: number, force = false): void {
    if (!BattleFormationUtil.isTeamUnlock(teamId, true) || (teamId === this._curTeamId && !force)) return;
    const tabs = this.component('multiTeamList', ListView);
    const previousId = this._curTeamId;
    this._curTeamId = teamId;
    for (const id of new Set([previousId, teamId])) tabs.updateOneItem(id, this.tabDataOf(id));
    const selecter = this._selecterMap.get(teamId)!;
    this.editTeam(selecter);
    this.showUseBtn();
    selecter.onTeamItemClick?.();
    this.node('helpBtn').active = ModuleHelpLO.get(selecter.helpId ?? 0) !== undefined;
  }

  private showUseBtn(): void {
    const { moduleId, notShowUseBtn } = this.request;
    const isInUse = moduleId === undefined || BattleFormationModule.Ins.getTeamId(moduleId) === this._curTeamId;
    this.node('useFormationBtn').active = !isInUse && !notShowUseBtn;
  }

  private requestTeamUse(): void {
    const { _curTeamId: teamId } = this;
    if (this._curSelecter.getPositions().size === 0) PopMgr.Ins.showReason('至少要有一名狗将上阵');
    else {
      const teamUse = { moduleId: this.request.moduleId, teamId };
      BattleFormationProxy.Ins.UseBattleTeamRequest(teamUse, [], this.lockButton('useFormationBtn'));
    }
  }
}

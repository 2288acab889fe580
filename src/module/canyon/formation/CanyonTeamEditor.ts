import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { helpHandler } from '../../common/help/helpHandler';
import { toSlots } from '../../formation/editor/FormationSelecter';
import type { IFormationSelecter } from '../../formation/editor/IFormationSelecter';
import { withTeamEditor } from '../../formation/editor/withTeamEditor';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';
import { CanyonEventType, CanyonModule } from '../CanyonModule';
import { CanyonProxy } from '../CanyonProxy';
import { CanyonBuffListView } from '../talents/CanyonBuffListView';
import './CanyonFormationHeroItemItem';
import { CanyonTeamSelecter } from './CanyonTeamSelecter';

/** Base of the views that edit the team of a run, before it begins and between two waves. */
export abstract class CanyonTeamEditor extends withTeamEditor(BasePanel) {
  override readonly skinName = 'canyon/prefabs/view/canyon_formation_view';
  override isOpaque = true;
  /** Team that is shown until the player changes something. */
  protected abstract readonly initialTeam: readonly Hero[];

  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('talent_btn', () => UIMgr.Ins.open(CanyonBuffListView, UILayerType.View));
    this.onTap('help_btn', helpHandler({ moduleId: Module.Canyon }));
    this.onTap('enter_btn', this.startFight);
    this.listen(CanyonModule.Ins, CanyonEventType.HeroUpdate, () => this.runOnNextFrame(this.redraw));
    for (const eventType of [EHeroEventType.NormalPutDown, EHeroEventType.RebornPutDown] as const) {
      this.listen(HeroModule.Ins, eventType, (_, [uuid, teamId]) => {
        if (teamId === Module.Canyon) this._curSelecter.tryPutDownHero(uuid);
      });
    }
  }

  override updateView(): void {
    this.editTeam(new CanyonTeamSelecter(() => this.initialTeam));
  }

  protected override showTeam(team: IFormationSelecter): void {
    this.label('fightNum').string = NumberFormatUtils.formatNumStyle1(team.getFightCap());
  }

  /** Sends the team to the server, and opens the fight when the request has succeeded. */
  private startFight(): void {
    const slots = toSlots(this._curSelecter.getPositions());
    const openFight = this.whileShown(() => {
      CanyonModule.Ins.openBattleView();
      this.close();
    });
    CanyonProxy.Ins.EnterIntoRequest({ slots }, [openFight], this.lockButton('enter_btn'));
  }
}

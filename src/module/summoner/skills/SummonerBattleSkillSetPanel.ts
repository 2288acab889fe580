/*
 * Lets the player fill the slots of the casting order with learnt skills. Selecting a slot makes
 * the slot component refresh and emit SKILL_SET_CHANGED, and the panel answers by rebuilding the
 * list of choices for that slot. A choice goes back through putSkill, which refreshes the
 * component and emits the event again, so the marks in the list follow without further calls.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { SummonerModule } from '../SummonerModule';
import type { SkillChoice } from './SummonerBattleSkillSetPanelItem';
import { SKILL_SET_CHANGED, SLOT_POSITIONS, SummonerSkillSetComponent } from './SummonerSkillSetComponent';
import './SummonerBattleSkillSetPanelItem';

/** Panel for choosing the leader's battle skills and their casting order. */
@RefClass
export class SummonerBattleSkillSetPanel extends BasePanel<{ pos?: number } | undefined> {
  override readonly skinName = 'summoner/prefabs/summonerBattleSkillSetPanel';

  private get skillSet(): SummonerSkillSetComponent {
    return this.component('skillSet', SummonerSkillSetComponent);
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.listen(this.skillSet.node, SKILL_SET_CHANGED, this.showChoices);
  }

  override updateView(data?: { pos?: number }): void {
    // Takes the requested slot, else the first free one, else slot 1. With only slot 1 filled and
    // no request, slot 2 is selected. The call also fills the list, through the event that
    // selectPos causes.
    this.skillSet.selectPos(data?.pos ?? this.freePos ?? 1);
  }

  private get freePos(): number | undefined {
    const { battleSkillMap } = SummonerModule.Ins;
    return SLOT_POSITIONS.find((pos) => !battleSkillMap.getValue(pos));
  }

  private showChoices(): void {
    const { curSelectPos: pos } = this.skillSet;
    const learntSkills = SummonerUtils.getLearntSkills(SummonerModule.Ins.info ?? {});
    this.component('skills', ScrollerListComponent).dataProvider = learntSkills.map(
      (skillCode): SkillChoice => ({
        skillCode,
        isChosen: this.skillSet.getSkillAt(pos) === skillCode,
        // Reads the selected position when the player chooses, not when the row is built.
        choose: () => this.skillSet.putSkill(skillCode, this.skillSet.curSelectPos),
      }),
    );
  }
}

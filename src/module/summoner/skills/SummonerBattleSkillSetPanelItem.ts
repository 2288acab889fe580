import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import { getSkillFramePath, getSkillIconPath } from './destinySkills';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerBattleSkillSetPanelItem: SummonerBattleSkillSetPanelItem;
  }
}

export interface SkillChoice {
  readonly skillCode: number;
  /** Whether the skill is in the selected slot. */
  readonly isChosen: boolean;
  readonly choose: () => void;
}

/**
 * List row for a skill that the leader has learnt. Each method returns the properties for the node of the same name.
 */
@RefClass
export class SummonerBattleSkillSetPanelItem extends ListItemRenderComponent<SkillChoice | undefined> {
  skillBg() {
    return { source: getSkillFramePath(this.skillCode) };
  }

  skillIcon() {
    return { source: getSkillIconPath(this.skillCode) };
  }

  skillName() {
    return { string: SkillBaseLO.get(this.skillCode)?.name ?? '' };
  }

  skillDesc() {
    return { string: SkillBaseLO.get(this.skillCode)?.desc ?? '' };
  }

  selectImg() {
    return { active: this.data?.isChosen === true };
  }

  operateBtn() {
    return { active: this.data?.isChosen === false };
  }

  choose(): void {
    this.data?.choose();
  }

  private get skillCode(): number {
    return this.data?.skillCode ?? 0;
  }
}

import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import { skillGround, skillIcon } from './lessons';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerSkillItem: SummonerSkillItem;
  }
}

export interface SkillSlot {
  /** From 1 on. */
  readonly pos: number;
  /** Nothing for a free slot. */
  readonly skillCode?: number;
  readonly isSelected?: boolean;
}

/** One of the slots that the leader casts his skills from. Each operation fills the node of its name. */
@RefClass
export class SummonerSkillItem extends ListItemRenderComponent<SkillSlot | undefined> {
  setData(slot: SkillSlot): void {
    this.data = slot;
  }

  itemBg() {
    return { source: skillGround(this.skillCode) };
  }

  itemIcon() {
    return { source: skillIcon(this.skillCode) };
  }

  itemPos() {
    return { string: String(this.data?.pos ?? '') };
  }

  nameLabel() {
    return { string: SkillBaseLO.get(this.skillCode)?.name ?? '' };
  }

  addImg() {
    return { active: !this.skillCode };
  }

  selectImg() {
    return { active: this.data?.isSelected === true };
  }

  private get skillCode(): number {
    return this.data?.skillCode ?? 0;
  }
}

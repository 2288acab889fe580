import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import { getSkillFramePath, getSkillIconPath } from './destinySkills';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerSkillItem: SummonerSkillItem;
  }
}

export interface SkillSlot {
  /** Position in the casting order, starting at 1. */
  readonly pos: number;
  /** Code of the skill in the slot. Missing or 0 if the slot is free. */
  readonly skillCode?: number;
  readonly isSelected?: boolean;
}

/** Slot for one of the leader's battle skills. Each method returns the properties for the node of the same name. */
@RefClass
export class SummonerSkillItem extends ListItemRenderComponent<SkillSlot | undefined> {
  setData(slot: SkillSlot): void {
    this.data = slot;
  }

  itemBg() {
    return { source: getSkillFramePath(this.skillCode) };
  }

  itemIcon() {
    return { source: getSkillIconPath(this.skillCode) };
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

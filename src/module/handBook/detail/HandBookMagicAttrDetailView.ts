/*
 * Splits a relic's entry pool over two lists. An entry with a skill goes to the skill list,
 * reduced to its code, and an entry without one goes to the attribute list unchanged, so none
 * appears in both.
 */
import { ListView } from '#component/list/ListView';
import type { SkillItem } from '#component/widget/SkillItemComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import './HandBookMagicAttrComp';

export interface MagicalPreviewData {
  readonly code: number;
}

/** Lists the random attributes and skills that a relic can have. */
@RefClass
export class HandBookMagicAttrDetailView extends BasePanel<MagicalPreviewData> {
  override readonly skinName = 'handBook/prefabs/handBookMagicAttrDetailView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView({ code }: MagicalPreviewData): void {
    const entries = MagicalUtil.getEntryPool(code);
    const skills = entries.flatMap(({ skill }): SkillItem[] => (skill ? [{ code: skill }] : []));
    this.component('attrs', ListView).dataProvider = entries.filter(({ skill }) => !skill);
    this.component('skills', ListView).dataProvider = skills;
    // Hides the heading together with the list, so that a relic without skills leaves no title
    // above an empty space.
    for (const name of ['skill_heading', 'skills']) this.node(name).active = skills.length > 0;
  }
}

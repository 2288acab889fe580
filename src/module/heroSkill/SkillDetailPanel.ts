import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { showSkill } from './showSkill';

export interface SkillDetails {
  readonly code?: number;
  /** Rectangle of the tapped cell in world coordinates. The panel opens beside it. */
  readonly posInfo?: Rect;
  /** Rank that unlocks the skill; undefined if it is unlocked already. */
  readonly rank?: number;
}

/** Description of a skill, shown beside the tapped cell. */
@RefClass
export class SkillDetailPanel extends BasePanel<SkillDetails | undefined> {
  override readonly skinName = 'resources/prefabs/view/common/skillDetailView';
  override useDefaultAnimation = false;
  override maskDuration = 0.1;
  override darkAlpha = 0.3;
  private details: SkillDetails = {};

  override addEvents(): void {
    this.onTap('touchNode', this.close);
    this.listen(UIMgr.Ins, UIEventType.Open, this.closeForOtherView);
  }

  override updateView(details?: SkillDetails): void {
    this.details = details ?? this.details;
    const { code, rank } = this.details;
    if (!code) return;
    showSkill(this, code, rank);
    this._updatePos();
  }

  private _updatePos(): void {
    const { posInfo } = this.details;
    if (posInfo) this.placeBeside(posInfo, this.node('bigBgImg'));
  }

  private closeForOtherView(_event: UIEventType, [opened]: [string]): void {
    if (opened !== this.name && opened !== 'PopMsgView') this.close();
  }
}

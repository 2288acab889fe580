import { RefClass } from '#engine/base/ClassUtils';
import { AwakeSkillPanel } from './AwakeSkillPanel';

/** Looks ahead to what an awakening makes of a skill. */
@RefClass
export class HeroAwakeView extends AwakeSkillPanel {
  override skinName = 'hero/prefabs/heroAwakeView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }
}

import { RefClass } from '#engine/base/ClassUtils';
import { AwakeSkillPanel } from './AwakeSkillPanel';

/** Shows in advance what an awakening changes in a skill. */
@RefClass
export class HeroAwakeView extends AwakeSkillPanel {
  override readonly skinName = 'hero/prefabs/heroAwakeView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }
}

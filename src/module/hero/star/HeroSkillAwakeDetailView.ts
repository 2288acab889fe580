import { RefClass } from '#engine/base/ClassUtils';
import { AwakeSkillPanel } from './AwakeSkillPanel';

/** Explains one of a hero's skills, even if it is still locked. */
@RefClass
export class HeroSkillAwakeDetailView extends AwakeSkillPanel {
  override readonly skinName = 'hero/prefabs/heroSkillAwakeDetail';
  override useDefaultAnimation = false;
}

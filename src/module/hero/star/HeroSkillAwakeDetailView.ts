import { RefClass } from '#engine/base/ClassUtils';
import { AwakeSkillPanel } from './AwakeSkillPanel';

/** Tells of one of a hero's skills, also of one that the hero has yet to learn. */
@RefClass
export class HeroSkillAwakeDetailView extends AwakeSkillPanel {
  override skinName = 'hero/prefabs/heroSkillAwakeDetail';
  override useDefaultAnimation = false;
}

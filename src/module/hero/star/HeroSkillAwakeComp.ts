import { type SkillItem, SkillItemComponent } from '#component/widget/SkillItemComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { AwakeSkill } from './AwakeSkillPanel';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroSkillAwakeComp: HeroSkillAwakeComp;
  }
}

export interface SkillAwakeItem extends SkillItem {
  /** Code of the hero that has the skill. If set, a tap on the skill also explains what its awakening changes. */
  readonly heroCode?: number;
  /** Number of the awakening that makes this skill stronger. */
  readonly skillAwakeLevel?: number;
  /** Number of awakenings that the hero has had. */
  readonly heroCurAwakedLevel?: number;
  readonly isShowAwakeLb?: boolean;
  readonly isHandBook?: boolean;
}

/** Prefix in the names of awakened skills. */
const AWAKENED_NAME_PREFIX = /^真·/;
const AWAKE_FRAME = 'hero/ui/mainView/jspy_img_jinengkjuexing';

/** A hero's skill, which glows when it has awoken. */
@RefClass
export class HeroSkillAwakeComp extends SkillItemComponent {
  lockShow: Node | null = null;
  spineShow: Node | null = null;
  awakeShow: Node | null = null;

  override setData(data: SkillAwakeItem): void {
    this.data = data;
  }

  override dataChanged(): void {
    super.dataChanged();
    this.updateAwakePart();
  }

  updateAwakePart(): void {
    const { code, unlock, isHandBook, isShowAwakeLb, skillAwakeLevel = 0, heroCurAwakedLevel = 0 } = this.skill;
    const isAwake =
      !!code && skillAwakeLevel > 0 && heroCurAwakedLevel >= skillAwakeLevel && unlock === true && !isHandBook;
    if (this.lockShow) this.lockShow.active = !!code && unlock === false;
    if (this.awakeShow) this.awakeShow.active = isShowAwakeLb === true;
    if (this.spineShow) this.spineShow.active = isAwake;
    if (!isAwake) return;
    if (this.background) this.background.source = AWAKE_FRAME;
    // Removes the prefix from the name of an awakened skill. Frame and crown already mark the skill, and a longer name
    // would touch the next skill in the row.
    if (this.skillName && !isShowAwakeLb)
      this.skillName.string = this.skillName.string.replace(AWAKENED_NAME_PREFIX, '');
  }

  override onTouch(): void {
    const { heroCode, skillAwakeLevel, unlock, rank } = this.skill;
    if (!heroCode || !skillAwakeLevel) {
      super.onTouch();
      return;
    }
    const skill: AwakeSkill = { heroCode, awakeLevel: skillAwakeLevel, rank: unlock === false ? rank : undefined };
    JumpMgr.Ins.jumpTo('HeroSkillAwakeDetailView', skill);
  }

  private get skill(): SkillAwakeItem {
    return this.data ?? {};
  }
}

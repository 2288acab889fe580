import { SkillBaseLO } from '#config/tables/skill';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { ESkillActionType_Battle_Enum as Action } from '#proxy/BattleProto';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SkillItemComponent: SkillItemComponent;
  }
}

export interface SkillItem {
  readonly code?: number;
  /** Whether the skill is unlocked; true if missing. */
  readonly unlock?: boolean;
  /** Rank at which a locked skill is unlocked. */
  readonly rank?: number;
  /** Whether to mark the skill as active or passive; true if missing. */
  readonly showSkillType?: boolean;
}

const picturePath = (name: string) => ResPathUtils.getTexturePath(`skill/${name}`);

/** A skill in its frame. A tap shows its details. */
@RefClass
export class SkillItemComponent extends BaseItemRenderComponent<SkillItem | null> {
  background: GameSprite | null = null;
  icon: GameSprite | null = null;
  skillName: Label | null = null;
  activeSkill: GameSprite | null = null;
  activeSkillLb: Node | null = null;
  passiveSkill: GameSprite | null = null;
  passiveSkillLb: Node | null = null;
  /** Whether taps are ignored. */
  blockTouch = false;

  override onLoad(): void {
    this.touchEnable = !this.blockTouch;
  }

  setData(data: SkillItem): void {
    this.data = data;
  }

  override dataChanged(): void {
    const { code, unlock = true, showSkillType = true } = this.data ?? {};
    const skill = code ? SkillBaseLO.get(code) : undefined;
    if (code && !skill) this.logError(`code=${code}技能在配置中不存在，策划自行检查`);
    if (!skill) {
      this.reset();
      return;
    }
    const isActive = skill.action === Action.Action;
    if (this.background) this.background.source = picturePath(`jspy_img_jinengk${unlock ? (isActive ? 1 : 2) : 'hui'}`);
    this.icon?.replace(ResPathUtils.getShuzhiPath(`skill/${skill.iconName}`));
    if (this.skillName) {
      this.skillName.string = skill.name;
      this.skillName.color = isActive ? 0xedc199 : 0xedcb99;
    }
    this.showMark(this.activeSkill, this.activeSkillLb, showSkillType && isActive, unlock ? 'zbdkhong' : 'zbdkhui');
    this.showMark(this.passiveSkill, this.passiveSkillLb, showSkillType && !isActive, unlock ? 'zbdkh' : 'zbdkhui');
  }

  reset(): void {
    for (const sprite of [this.background, this.icon]) if (sprite) sprite.source = '';
    if (this.skillName) this.skillName.string = '';
    this.showMark(this.activeSkill, this.activeSkillLb, false);
    this.showMark(this.passiveSkill, this.passiveSkillLb, false);
  }

  override onTouch(): void {
    const { code, unlock = true, rank } = this.data ?? {};
    const posInfo = this.node.worldRect();
    if (code) JumpMgr.Ins.jumpTo('SkillDetailPanel', { code, posInfo, rank: unlock ? undefined : rank });
  }

  private showMark(mark: GameSprite | null, caption: Node | null, on: boolean, name = ''): void {
    if (!mark || !caption) return;
    mark.node.active = on;
    caption.active = on;
    if (on) mark.source = picturePath(`jspy_img_${name}`);
  }
}

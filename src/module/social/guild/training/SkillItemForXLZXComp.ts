import type { GuildSkillLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SkillItemForXLZXComp: SkillItemForXLZXComp;
  }
}

export interface SkillSlot {
  readonly iconPath: string;
  readonly maxLevel: number;
  readonly curLevel: number;
  /** Whether the conditions for learning the first level are met. The cost isn't checked. */
  readonly canActive: boolean;
  /** Table row of the skill's current level. If the player hasn't learnt the skill yet, this is the row of level 1. */
  readonly skillCfg: GuildSkillLO;
  /** Table row of the skill's next level. Undefined at the highest level. */
  readonly nextSkillCfg: GuildSkillLO | undefined;
  /** Whether the player can learn the next level now. This includes being able to pay for it. */
  readonly canUpgrade: boolean;
}

const LEARN_EFFECT = 'ui_jinengshengji';
const uiPath = (name: string): string => `guild/ui/guildSkill/${name}`;

/** Lamp of a guild skill. Its light grows with the skill's level. */
@RefClass
export class SkillItemForXLZXComp extends BaseComponent {
  iconImg: GameSprite | null = null;
  bulb: GameSprite | null = null;
  cable: GameSprite | null = null;
  glow: Node | null = null;
  selectImg: Node | null = null;
  num_gp: Node | null = null;
  numLb_l: Label | null = null;
  numLb_r: Label | null = null;
  active_gp: Node | null = null;
  upgrade_tip_img: Node | null = null;
  succ_eff: GameSpine | null = null;
  private slot: SkillSlot | null = null;
  private isSelected = false;

  set data(slot: SkillSlot) {
    this.slot = slot;
    this.runOnNextFrame(this.redraw);
  }

  set select(select: boolean) {
    this.isSelected = select;
    this.runOnNextFrame(this.redraw);
  }

  override onEnable(): void {
    this.listen(GuildModule.Ins, Event.LearnGuildSkillRResponse, (_type, [{ professionType, type }]) => {
      const { skillCfg } = this.slot ?? {};
      if (skillCfg?.professionType === professionType && skillCfg?.type === type)
        this.succ_eff!.play(LEARN_EFFECT, false, true);
    });
    this.runOnNextFrame(this.redraw);
  }

  private redraw(): void {
    const { slot } = this;
    if (!slot) return;
    const { iconPath, curLevel, maxLevel, canActive, canUpgrade } = slot;
    const isLit = curLevel > 0;
    this.iconImg!.replace(iconPath);
    this.iconImg!.node.opacity = isLit ? 255 : 120;
    this.bulb!.source = uiPath(isLit ? 'bulb_lit' : 'bulb');
    this.cable!.source = uiPath(isLit ? 'cable_lit' : 'cable');
    this.glow!.active = isLit;
    this.glow!.opacity = 255 * (0.4 + 0.6 * (curLevel / maxLevel));
    this.glow!.setScale(0.85 + 0.25 * (curLevel / maxLevel));
    this.selectImg!.active = this.isSelected;
    this.num_gp!.active = !canActive;
    this.active_gp!.active = canActive;
    this.numLb_l!.string = String(curLevel);
    this.numLb_r!.string = String(maxLevel);
    this.upgrade_tip_img!.active = isLit && canUpgrade;
  }
}

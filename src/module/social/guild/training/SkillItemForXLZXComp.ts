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
  /** Nothing has been learnt of it, and nothing is in the way. */
  readonly canActive: boolean;
  /** Of the current level, or of the first one before that. */
  readonly skillCfg: GuildSkillLO;
  /** None at the highest level. */
  readonly nextSkillCfg: GuildSkillLO | undefined;
  /** The next level can be learnt now. */
  readonly canUpgrade: boolean;
}

const effect = 'ui_jinengshengji';
const ui = (name: string): string => `guild/ui/guildSkill/${name}`;

/** A lamp at the wheel: it shines the more, the more has been learnt of its skill. */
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
    this.nextFrame(this.draw);
  }

  set select(select: boolean) {
    this.isSelected = select;
    this.nextFrame(this.draw);
  }

  override onEnable(): void {
    this.listen(GuildModule.Ins, Event.LearnGuildSkillRResponse, (_type, [{ professionType, type }]) => {
      const { skillCfg } = this.slot ?? {};
      if (skillCfg?.professionType === professionType && skillCfg?.type === type)
        this.succ_eff!.play(effect, false, true);
    });
    this.nextFrame(this.draw);
  }

  private draw(): void {
    const { slot } = this;
    if (!slot) return;
    const { iconPath, curLevel, maxLevel, canActive, canUpgrade } = slot;
    const isLit = curLevel > 0;
    this.iconImg!.replace(iconPath);
    this.iconImg!.node.opacity = isLit ? 255 : 120;
    this.bulb!.source = ui(isLit ? 'bulb_lit' : 'bulb');
    this.cable!.source = ui(isLit ? 'cable_lit' : 'cable');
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

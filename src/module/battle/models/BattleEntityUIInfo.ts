import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleBuffList } from './BattleBuffList';
import { LifeBar } from './LifeBar';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleEntityUIInfo: BattleEntityUIInfo;
  }
}

/** Seconds for which the life bar stays visible after the unit's death. */
const HIDE_DELAY = 0.4;
/** Seconds in which the life bar folds up, at the end of `HIDE_DELAY`. */
const FOLD_TIME = 0.12;

/** Level, life bar, anger and buffs above a unit. */
@RefClass
export class BattleEntityUIInfo extends BaseComponent {
  Label_level: Label | null = null;
  /** Background of the level. */
  img_level: GameSprite | null = null;
  Sprite_type: GameSprite | null = null;
  hpLine: GameSprite | null = null;
  /** Bar behind the life bar, which shows the life that was just lost. */
  hpLine_2: Node | null = null;
  angerLine: Node | null = null;
  angerFull: Node | null = null;
  shieldNode: Node | null = null;
  bufflst: BattleBuffList | null = null;
  node_top: Node | null = null;
  hpWidth = 0;
  angerWidth = 0;

  private readonly lifeBar = new LifeBar(2);
  private secondsUntilHidden = 0;

  updateModle({ code, level, camp, life, lifeMax, anger, angerMax, shield }: BattleEntityData): void {
    const side = camp === Side.EBattleSideAttack ? 'ours' : 'theirs';
    this.Label_level?.showNumber(level);
    if (this.img_level) this.img_level.source = ResPathUtils.getCommonTexturePath(`bar/level_${side}`);
    const profession = BattleUtils.getHeroCfg(code)?.profession ?? 0;
    this.Sprite_type?.replace(PROFESSION_CONFIG[profession]?.smallIcon ?? '');

    this.lifeBar.set(ratioOf(life, lifeMax));
    if (this.hpLine) {
      this.hpLine.source = ResPathUtils.getCommonTexturePath(`bar/life_${side}`);
      this.hpLine.node.width = this.hpWidth * this.lifeBar.frontRatio;
    }
    if (this.shieldNode) this.shieldNode.width = this.hpWidth * ratioOf(shield, lifeMax);
    const angerRatio = ratioOf(anger, angerMax);
    if (this.angerLine) this.angerLine.width = this.angerWidth * angerRatio;
    if (this.angerFull) this.angerFull.active = angerRatio === 1;
    this.updateLossBar();
  }

  /**
   * Sets the position of the life bar and the other elements above the unit. `height` is the height of the skeleton's
   * bone "top".
   */
  updateTipPos(height: number): void {
    this.node_top?.setPosition(0, 0.6 * height);
  }

  updateBuff(buffs: BattleEntityData['buffs']): void {
    this.bufflst?.updateList(buffs);
  }

  /** Hides the life bar and all beside it, for units with a larger life bar elsewhere. */
  hide(): void {
    this.node.renderable = false;
  }

  playDieAnimation(): void {
    this.secondsUntilHidden = HIDE_DELAY;
  }

  /** Advances the animations by seconds of the fight. These seconds pass faster if the fight is played faster. */
  advance(seconds: number): void {
    this.lifeBar.advance(seconds);
    this.updateLossBar();
    if (this.secondsUntilHidden <= 0) return;
    this.secondsUntilHidden -= seconds;
    if (this.node_top) this.node_top.scaleY = Math.min(1, Math.max(0, this.secondsUntilHidden / FOLD_TIME));
  }

  /** Resets the life bar for the next unit. */
  impl(): void {
    this.lifeBar.reset();
    this.secondsUntilHidden = 0;
    this.node.renderable = true;
    if (this.node_top) this.node_top.scaleY = 1;
  }

  private updateLossBar(): void {
    if (this.hpLine_2) this.hpLine_2.width = this.hpWidth * this.lifeBar.rearRatio;
  }
}

const ratioOf = (value: number, maximum: number): number =>
  maximum > 0 ? Math.min(1, Math.max(0, value) / maximum) : 0;

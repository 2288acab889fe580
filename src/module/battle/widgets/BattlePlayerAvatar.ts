/*
 * Draws one side's picture, name, life and strength from an AvatarRecord. setData and start may
 * come in either order: each notes its part and calls redraw, which does nothing until both have
 * happened. The record is kept by reference, so a later change inside it shows only after another
 * setData.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { Mask } from '#engine/mask/Mask';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { BattleUtils } from '#rules/battle/BattleUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattlePlayerAvatar: BattlePlayerAvatar;
  }
}

export interface AvatarRecord {
  /** Path of the picture that represents this side. */
  avatar: string;
  name: string;
  sumHp: number;
  sumMaxHp: number;
  /** Strength of the leading player; 0 if unknown. */
  fightCap: number;
}

/** One side of a fight: its leader, and how much life the side has left. */
@RefClass
export class BattlePlayerAvatar extends BaseComponent {
  PlayerName: Label | null = null;
  PlayerIcon: GameSprite | null = null;
  /** Its width shows the remaining life. */
  hpBarMask: Mask | null = null;
  curHpNum: Label | null = null;
  fightNum: Label | null = null;
  fightBg: GameSprite | null = null;

  private record: AvatarRecord | undefined;
  private hasStarted = false;
  private fullWidth = 0;

  setData(record: AvatarRecord): void {
    this.record = record;
    this.redraw();
  }

  override start(): void {
    this.hasStarted = true;
    this.redraw();
  }

  private redraw(): void {
    if (!this.hasStarted || !this.record) return;
    const { avatar, name, sumHp, sumMaxHp, fightCap } = this.record;
    this.PlayerIcon?.replace(avatar);
    if (this.PlayerName) this.PlayerName.string = name;
    if (this.curHpNum) this.curHpNum.string = BattleUtils.dealNumDisplay(sumHp);
    if (this.hpBarMask) {
      const { node } = this.hpBarMask;
      // The first draw reads the full width before the next line shrinks the node. Reading it anew
      // on each draw would scale an already shortened bar.
      this.fullWidth ||= node.width;
      // With a full width of 194, 50 of 200 life gives 48.5. Negative life or a maximum of 0 gives
      // an empty bar.
      node.width = sumMaxHp > 0 ? (this.fullWidth * Math.max(0, sumHp)) / sumMaxHp : 0;
    }
    if (!this.fightNum) return;
    this.fightNum.string = fightCap > 0 ? `战力：${fightCap}` : '';
    // A strength of 0 empties the text above, so its background has to go as well.
    if (this.fightBg) this.fightBg.node.active = fightCap > 0;
  }
}

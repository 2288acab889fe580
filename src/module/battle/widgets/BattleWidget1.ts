import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { BattleData } from '#rules/battle/IBattleBridge';
import { BattlePathUtils } from '../effects/BattlePathUtils';
import { BattleBaseWidget } from './BattleBaseWidget';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleWidget1: BattleWidget1;
  }
}

/** Shows the current round and the speed of the fight. */
@RefClass
export class BattleWidget1 extends BattleBaseWidget {
  RuondLabel: Label | null = null;
  Sprite_speed: GameSprite | null = null;

  /**
   * Shows the given speed on the speed button. Called by the view, which changes the speed when the button is tapped.
   */
  showSpeed(speed: number): void {
    const name = speed > 1 ? 'erbeisu' : 'yibeisu';
    if (this.Sprite_speed) this.Sprite_speed.source = BattlePathUtils.getUIPath(`common_btn_${name}`);
  }

  override onBattleDataChanged({ round, maxRound }: BattleData): void {
    if (!this.RuondLabel) return;
    // The round is 0 while the units walk onto the field.
    const currentRound = Math.max(1, round);
    this.RuondLabel.string = maxRound > 0 ? `第${currentRound}/${maxRound}回合` : `第${currentRound}回合`;
  }
}

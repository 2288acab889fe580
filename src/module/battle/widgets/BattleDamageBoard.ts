import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleBaseWidget } from './BattleBaseWidget';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleDamageBoard: BattleDamageBoard;
  }
}

/** Shows the total damage to the defenders. Healing isn't subtracted. */
@RefClass
export class BattleDamageBoard extends BattleBaseWidget {
  damgage_label: Label | null = null;
  protected damage = 0;
  /** Life of the defenders at the last update. Undefined when a fight begins. */
  private lastLife: number | undefined;

  override onEntitiesDataChanged(): void {
    this.damage = 0;
    this.lastLife = undefined;
  }

  override onTeamInfoChanged([, { sumHp, sumMaxHp }]: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    // In a fight that is already running, the missing life counts as damage.
    this.damage += Math.max(0, (this.lastLife ?? sumMaxHp) - sumHp);
    this.lastLife = sumHp;
    if (this.damgage_label) this.damgage_label.string = BattleUtils.dealNumDisplay(this.damage);
  }
}

import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { Vec3 } from '#extension/pool/PosUtils';
import type { EBuffType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { BattleData, BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleHUD } from '../scene/BattleHUD';
import type { BattleWidgetEvents } from './BattleWidgetEvents';

/**
 * Base class of the elements that a battle scene shows in addition to its units, such as life bars. The widget must be
 * a descendant of the `BattleHUD`, which calls its `on…` methods. Tweens started in `clock` follow the speed of the
 * fight.
 */
export abstract class BattleBaseWidget extends BaseComponent {
  private foundHud: BattleHUD | null = null;

  protected get hud(): BattleHUD {
    if (!this.foundHud) throw new Error(`The widget "${this.node.name}" must be a descendant of a BattleHUD.`);
    return this.foundHud;
  }

  protected get clock(): TweenGroup {
    return this.hud.clock;
  }

  protected override attach(): void {
    for (let node = this.node.parent; node && !this.foundHud; node = node.parent)
      this.foundHud = node.getComponent(BattleHUD);
    this.foundHud?.addBattleWidget(this);
  }

  protected override dispose(): void {
    this.foundHud?.removeBattleWidget(this);
  }

  /** Called when a fight comes onto the scene. */
  onEnter(): void {}

  /** Called when the fight leaves the scene. Removes everything that belongs to the fight. */
  onExit(): void {}

  /** Called after the last hit, shortly before the result or the next fight. */
  onBattleEnd(_isWon: boolean): void {}

  /**
   * Called when a unit is hit or healed. `_buffType` is the buff that caused the change, or 0. `_at` is reused after
   * the call, so copy it if you need it later.
   */
  onDamaged(
    _entityId: number,
    _at: Vec3,
    _value: number,
    _status: number,
    _buffType: EBuffType_Battle_Enum | 0,
  ): void {}

  /**
   * Called when a unit gets a buff whose name is shown. `_style` is the thousands digit of the buff's type, and selects
   * the style of the name.
   */
  onMessage(_text: string, _at: Vec3, _style: number): void {}

  /** Called with the units of a new fight, or of a running fight that comes onto this scene. */
  onEntitiesDataChanged(_entities: readonly BattleEntityData[]): void {}

  onEntityEvent(_event: BattleWidgetEvents, _entity: BattleEntityData): void {}

  onBattleDataChanged(_data: BattleData): void {}

  /**
   * Called when the data of the two sides has changed, such as their remaining life. `_teams` begins with the attacking
   * side.
   */
  onTeamInfoChanged(_teams: readonly [BattleTeamInfo, BattleTeamInfo]): void {}
}

import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { Vec3 } from '#extension/pool/PosUtils';
import type { EBuffType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { BattleData, BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleHUD } from '../scene/BattleHUD';
import type { BattleWidgetEvents } from './BattleWidgetEvents';

/**
 * Base of what a scene shows beside its fighters: it stands somewhere below the scene's HUD, which tells it what happens.
 * Tweens that it starts in the `clock` follow the speed of the fight.
 */
export abstract class BattleBaseWidget extends BaseComponent {
  private found: BattleHUD | null = null;

  protected get hud(): BattleHUD {
    if (!this.found) throw new Error(`The widget "${this.node.name}" stands in no scene.`);
    return this.found;
  }

  protected get clock(): TweenGroup {
    return this.hud.clock;
  }

  protected override attach(): void {
    for (let node = this.node.parent; node && !this.found; node = node.parent)
      this.found = node.getComponent(BattleHUD);
    this.found?.addBattleWidget(this);
  }

  protected override dispose(): void {
    this.found?.removeBattleWidget(this);
  }

  /** A fight begins on the scene. */
  onEnter(): void {}

  /** The fight leaves the scene: nothing of it may stay. */
  onExit(): void {}

  /** The last blow has fallen; the result or the next fight follows in a moment. */
  onBattleEnd(_isWon: boolean): void {}

  /** `buffType` is 0 for a number that no buff made; the position goes on changing after the call. */
  onDamaged(
    _entityId: number,
    _at: Vec3,
    _value: number,
    _status: number,
    _buffType: EBuffType_Battle_Enum | 0,
  ): void {}

  /** A word floats up where a buff came; the style is the thousands of the buff's type. */
  onMessage(_text: string, _at: Vec3, _style: number): void {}

  /** The units of a new fight, or of one that comes onto this scene. */
  onEntitiesDataChanged(_entities: readonly BattleEntityData[]): void {}

  onEntityEvent(_event: BattleWidgetEvents, _entity: BattleEntityData): void {}

  onBattleDataChanged(_data: BattleData): void {}

  /** The attacking side comes first. */
  onTeamInfoChanged(_teams: readonly [BattleTeamInfo, BattleTeamInfo]): void {}
}

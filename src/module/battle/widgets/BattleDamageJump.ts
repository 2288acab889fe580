import { RefClass } from '#engine/base/ClassUtils';
import { NodeObjectType } from '#extension/pool/NodeObjectFactory';
import { PosUtils, Vec3 } from '#extension/pool/PosUtils';
import { EBuffType_Battle_Enum as Buff, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleJumpWidget } from './BattleJumpWidget';
import { BattleWidgetEvents } from './BattleWidgetEvents';
import {
  ANY_HEALING,
  BOSS_CRIT_STYLE,
  BUFF_STYLES,
  type MessageStyle,
  PLAIN_HIT,
  STATUS_STYLES,
} from './messageStyles';
import { positionBeside, unitHeightOf } from './positionBeside';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleDamageJump: BattleDamageJump;
  }
}

/** Maximum y of a number, so that it doesn't cover the displays at the top of the screen. */
const MAX_Y = 250;
const OFFSCREEN_POSITION = new Vec3().set(0, 5000, 0);

/**
 * Statuses of a hit, the most important first. If a hit has several statuses, only the first one in this list is shown.
 */
const STATUS_PRIORITY = [Status.Miss, Status.Crit, Status.Parry, Status.FreeControl] as const;

/** Bit mask of the statuses for evaded hits. These hits are shown even if they do no damage. */
const EVADED_STATUSES = (1 << Status.Miss) | (1 << Status.FreeControl);

interface UnitState {
  readonly entity: BattleEntityData;
  /** Shield at the last update. */
  shield: number;
  /** Amount that the shield lost with the last update. */
  lostShield: number;
}

/** Shows the numbers of damage and healing, in the same frame as the hit and without hiding faces. */
@RefClass
export class BattleDamageJump extends BattleJumpWidget {
  protected override readonly nodeType = NodeObjectType.BattleDamageMsg;
  private readonly unitStates = new Map<number, UnitState>();

  /** Renders the digits outside the screen in advance. Otherwise, the number of the first hit would appear late. */
  override onEnter(): void {
    for (const key of [PLAIN_HIT, ANY_HEALING, Status.Crit] as const) {
      this.addMessage(key, '0123456789', STATUS_STYLES[key], OFFSCREEN_POSITION);
    }
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.unitStates.clear();
    for (const entity of entities) {
      this.unitStates.set(entity.entityId, { entity, shield: entity.shield, lostShield: 0 });
    }
  }

  override onEntityEvent(event: BattleWidgetEvents, { entityId, shield }: BattleEntityData): void {
    const unit = this.unitStates.get(entityId);
    if (!unit || event !== BattleWidgetEvents.LifeChanged) return;
    unit.lostShield = unit.shield - shield;
    unit.shield = shield;
  }

  /**
   * Shows damage or healing as a number above the unit. If a number of the same unit and style is still waiting, the
   * value is added to that number.
   */
  override onDamaged(entityId: number, at: Vec3, value: number, status: number, buffType: Buff | 0): void {
    if (value === 0 && !(status & EVADED_STATUSES)) return;
    const unit = this.unitStates.get(entityId);
    const style = this.getStyle(unit, value, status, buffType);
    const amount = Math.abs(value);
    const queuedMessage = this.findQueued(entityId, style);
    if (queuedMessage) {
      queuedMessage.text = String(Number(queuedMessage.text) + amount);
      return;
    }
    const position = style.isAboveHead ? positionAbove(unit?.entity, at) : positionBeside(unit?.entity, at, 0.4);
    this.addMessage(entityId, String(amount), style, position);
    PosUtils.Ins.recover(position);
  }

  getStyleForBuffType(type: Buff): MessageStyle {
    return BUFF_STYLES[type] ?? STATUS_STYLES[PLAIN_HIT];
  }

  /** Returns the style for a hit. `status` is a bit mask of `EEffectStatus_Battle_Enum`. */
  getStyleForStatus(status: number): MessageStyle {
    return STATUS_STYLES[STATUS_PRIORITY.find((flag) => status & (1 << flag)) ?? PLAIN_HIT];
  }

  private getStyle(unit: UnitState | undefined, value: number, status: number, buffType: Buff | 0): MessageStyle {
    if (value > 0) return STATUS_STYLES[ANY_HEALING];
    if (buffType) return this.getStyleForBuffType(buffType);
    // Damage that a shield has absorbed has no status.
    if (unit && status === 0 && value < 0 && value === -unit.lostShield) {
      unit.lostShield = 0;
      return this.getStyleForBuffType(Buff.Shield);
    }
    if (unit && this.hud.bossBite.isBite(unit.entity.entityId, value, status)) return BOSS_CRIT_STYLE;
    return this.getStyleForStatus(status);
  }
}

/** Position of large numbers, above the unit's head. */
const positionAbove = (entity: BattleEntityData | undefined, { x, y }: Vec3): Vec3 =>
  PosUtils.Ins.implXYZ(x, Math.min(MAX_Y, y + 1.35 * unitHeightOf(entity)), 0);

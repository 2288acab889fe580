import type { BuffResLO } from '#config/tables/skill';
import { List } from '#extension/collection/List';
import { Vec3 } from '#extension/pool/PosUtils';
import { BATTLE_NORMAL_SCALE, BattleEntityType, BattleUpdateFlowFlag } from './BattleClientDef';
import { BattleUtils } from './BattleUtils';

/** A buff, with the data for showing it. */
export interface BuffData {
  readonly xId: number;
  readonly config: BuffResLO | undefined;
}

/** State of the player's torch. */
export interface TorchState {
  /** Code of the torch's turret; 0 for none. */
  readonly code: number;
  readonly endTime: number;
  /** Whether the player owns a turret item that could be used. */
  readonly hasTurretItem: boolean;
}

/** A unit on the scene. The simulation starts from this data, and the views show it. */
export class BattleEntityData {
  entityType = BattleEntityType.HERO;
  playerId = 0;
  /** Hero code. For a torch, the code of its turret; 0 for none. */
  code = 0;
  dermaCode = 0;
  level = 1;
  /** Whether the unit takes part in the scene. */
  active = true;
  /** Whether the client created the unit. */
  isFake = false;

  life = 0;
  lifeMax = 0;
  anger = 0;
  angerMax = 100;
  shield = 0;
  isDead = false;
  /** `idxID` of the latest result that was applied to the unit. */
  _resIndex = 0;
  readonly buffs = new List<BuffData>();

  /**
   * Attribute values as JSON text: {attribute type: value}. Values in points are whole numbers, ratios are fractions.
   */
  attr = '';
  skillLst: readonly number[] = [];

  readonly pos = new Vec3();
  readonly initPos = new Vec3();
  direction: number;
  /** 1 while the unit runs, otherwise 0. */
  moveSpeed = 0;
  scale = BATTLE_NORMAL_SCALE;
  modelScale = 1;
  model = '';
  skinType = 0;
  isModelMulTex = false;
  heroRace = 0;

  visible = true;
  /** From 0 to 1. */
  opacity = 1;
  /** Whether a torch has a turret. Other units don't use this. */
  enable = true;
  /** Server time in seconds at which a torch's turret stops. Other units don't use this. */
  endTime = 0;
  /** Whether the player owns a turret item for the torch. Other units don't use this. */
  hasTurretItem = false;
  updateFlag: number = BattleUpdateFlowFlag.ALL;

  constructor(readonly entityId: number) {
    this.direction = BattleUtils.getDirectionByID(entityId);
  }

  get camp(): number {
    return BattleUtils.GetCampByID(this.entityId);
  }
}

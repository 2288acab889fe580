import type { BuffResLO } from '#config/tables/skill';
import { List } from '#extension/collection/List';
import { Vec3 } from '#extension/pool/PosUtils';
import { BATTLE_NORMAL_SCALE, BattleEntityType, BattleUpdateFlowFlag } from './BattleClientDef';
import { BattleUtils } from './BattleUtils';

/** A buff as the scene shows it. */
export interface BuffData {
  readonly xId: number;
  readonly config: BuffResLO | undefined;
}

/** What the player has made of a torch. */
export interface TorchState {
  /** Its turret, 0 for none. */
  readonly code: number;
  readonly endTime: number;
  /** The player owns one that he could light. */
  readonly hasSpare: boolean;
}

/** A unit on the scene. Simulation and views share it. */
export class BattleEntityData {
  entityType = BattleEntityType.HERO;
  playerId = 0;
  /** A hero code; of a torch the code of its turret, 0 for none. */
  code = 0;
  dermaCode = 0;
  level = 1;
  /** It takes part in the scene. */
  active = true;
  /** Made by the client. */
  isFake = false;

  life = 0;
  lifeMax = 0;
  anger = 0;
  angerMax = 100;
  shield = 0;
  isDead = false;
  /** The last result that came to it, by `idxID`. */
  _resIndex = 0;
  readonly buffs = new List<BuffData>();

  /** JSON text of {attribute type: value}, in whole points and fractions. */
  attr = '';
  skillLst: readonly number[] = [];

  readonly pos = new Vec3();
  readonly initPos = new Vec3();
  direction: number;
  /** 1 while it runs. */
  moveSpeed = 0;
  scale = BATTLE_NORMAL_SCALE;
  modelScale = 1;
  model = '';
  skinType = 0;
  isModelMulTex = false;
  heroRace = 0;

  visible = true;
  /** 0 to 1 */
  opacity = 1;
  /** Of a torch: it has a turret, which stops at `endTime` in server seconds. */
  enable = true;
  endTime = 0;
  hasSpare = false;
  updateFlag: number = BattleUpdateFlowFlag.ALL;

  constructor(readonly entityId: number) {
    this.direction = BattleUtils.getDirectionByID(entityId);
  }

  get camp(): number {
    return BattleUtils.GetCampByID(this.entityId);
  }
}

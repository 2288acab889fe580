import { BattleActionVo, BattleResVo, BattleSkillResVo } from '#proxy/BattleDefProto';
import type { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import { RandomStream } from '../../RandomStream';
import type { BattleAgency } from '../BattleAgency';
import { BattleAIMode } from '../BattleClientDef';
import type { BattleEntityData } from '../BattleEntityData';
import { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillData, BattleAISkillEffectData } from './BattleAISkillData';
import type { EffectOnTarget } from './effects';

export interface Position {
  x: number;
  y: number;
  z: number;
}

/** An action whose hits haven't all landed yet. The damage of a hit is calculated when the scene shows the hit. */
export interface BattleAIDoingSkillInfo {
  readonly action: BattleActionVo;
  /** Whether the next attack may begin before this action has been played completely. */
  quick: boolean;
  /** Seconds until the pending hits are executed, even if the scene hasn't shown them. */
  timeout: number;
  readonly pendingHits: { readonly event: BattleResVo; readonly effectOnTarget: EffectOnTarget }[];
}

/** A passive skill that is triggered by events of the fight. */
interface PassiveSkill {
  readonly unit: BattleAIEntity;
  readonly skill: BattleAISkillData;
  /** Number of times that the skill was triggered in `round`. */
  times: number;
  round: number;
}

export interface FightRules {
  uuid: string;
  aiMode?: BattleAIMode;
  maxRound: number;
}

/** Complete state of a simulated fight. */
export class BattleAIWorldData {
  readonly entites = new Map<number, BattleAIEntity>();
  /** All units of `entites`, in the order of their slots. */
  readonly units: readonly BattleAIEntity[];
  readonly uuid: string;
  readonly aiMode: BattleAIMode;
  readonly maxRound: number;
  readonly random: RandomStream;
  /** Separate random numbers for the torch, so that the player's taps don't change the random numbers of the heroes. */
  readonly torchRandom: RandomStream;

  round = 0;
  /** Units that still have to act in this round. The first one is next. */
  doList: BattleAIEntity[] = [];
  /**
   * Attacks of the torch that haven't been executed yet. Each entry is the position that the player tapped, or
   * undefined for a shot of the turret.
   */
  readonly cmd: (Position | undefined)[] = [];
  /** Hits of the torch whose follow-up skills haven't been executed yet. */
  readonly triggerCmdRes: BattleResVo[] = [];
  lastTorchCmd: BattleResVo | undefined;
  waitSkill: BattleAIDoingSkillInfo | undefined;
  /** Weights for splitting the damage of an effect over several hits, by effect id. */
  readonly mulDamageConfig = new Map<number, readonly number[]>();
  /** Whether the next action may begin while the scene still plays the current one. */
  canOverlapLastAction = false;
  readonly passiveSkills: PassiveSkill[] = [];
  isTriggeringPassiveSkill = false;
  result: EBattleResult_Battle_Enum | undefined;
  /** The current action. New results are added to it. */
  action = new BattleActionVo();
  private lastBuffID = 0;
  private lastResultID = 0;

  constructor(
    readonly agency: BattleAgency,
    units: readonly BattleEntityData[],
    { uuid, aiMode = BattleAIMode.NORMAL, maxRound }: FightRules,
  ) {
    this.uuid = uuid;
    this.aiMode = aiMode;
    this.maxRound = maxRound;
    this.random = new RandomStream(uuid);
    this.torchRandom = new RandomStream(`${uuid} torch`);
    this.units = units.map((data) => new BattleAIEntity(data)).sort((a, b) => a.id - b.id);
    for (const unit of this.units) {
      this.entites.set(unit.id, unit);
      for (const skill of unit.skillLst) {
        if (skill.tiggerCondition?.length) this.passiveSkills.push({ unit, skill, times: 0, round: 0 });
      }
    }
  }

  get isEnd(): boolean {
    return this.result !== undefined;
  }

  generateBuffID(): number {
    return ++this.lastBuffID;
  }

  beginAction(entityId: number, skillId: number): BattleActionVo {
    this.action = new BattleActionVo();
    this.action.entityId = entityId;
    this.action.skillId = skillId;
    return this.action;
  }

  /** Ends the current action by adding a result with the new state of the acting unit. */
  finishAction(): void {
    const unit = this.entites.get(this.action.entityId);
    if (unit) this.addResult(this.createResult(unit), unit);
  }

  /**
   * Creates a result for a unit. Without `effect`, the result contains only the unit's state and no hit. Pass the
   * result to `addResult` to add it to the current action.
   */
  createResult(unit: BattleAIEntity, source?: BattleAIEntity, effect?: BattleAISkillEffectData): BattleResVo {
    const result = new BattleResVo();
    result.battleUUID = this.uuid;
    result.baseResVo.entityId = unit.id;
    if (source && effect) {
      const skill = new BattleSkillResVo();
      skill.skillId = effect.skillID;
      skill.effectId = effect.effectID;
      skill.sourceId = source.id;
      result.skillResVo = skill;
    }
    return result;
  }

  /** Adds a result with the unit's current state to the action. */
  addResult(result: BattleResVo, unit: BattleAIEntity): void {
    const { baseResVo } = result;
    result.idxID = ++this.lastResultID;
    baseResVo.life = unit.life;
    baseResVo.anger = unit.anger;
    baseResVo.shield = unit.shield;
    this.action.results.add(result);
  }
}

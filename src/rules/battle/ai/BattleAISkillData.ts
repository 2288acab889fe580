import { SkillBaseLO, SkillEffectLO, type TriggerCondition } from '#config/tables/skill';
import { ESkillActionType_Battle_Enum as Action, type BattleNumberSource_Battle_Enum } from '#proxy/BattleProto';

const NO_CODES: readonly number[] = [];

/** One effect of a skill. If its table row is missing, only the ids are set. */
export class BattleAISkillEffectData {
  /** Factor for the effect's damage or healing, in thousandths. */
  readonly coefficient: number = 0;
  /** Kind of effect. 0 adds buffs. 1 damages or heals at once. 2 damages or heals when the scene reports the hit. */
  readonly type: number = 0;
  readonly targetType: number = 0;
  readonly numericalSource: BattleNumberSource_Battle_Enum | 0 = 0;
  /** Filter that selects the targets. If it is -1, the effect hits all possible targets. */
  readonly hurtTarget: number = -1;
  /** Number of targets that the filter selects. */
  readonly hurtTargetNum: number = -1;
  readonly buffLstBeforeSkill = NO_CODES;
  readonly buffLstAfterSkill = NO_CODES;

  constructor(
    readonly skillID: number,
    readonly effectID: number,
    /** Whether the effect belongs to a skill that costs anger. */
    readonly isAction: boolean,
  ) {
    const row = SkillEffectLO.get(effectID);
    if (!row) return;
    this.coefficient = row.coefficient;
    this.type = row.type;
    this.targetType = row.targetType;
    this.numericalSource = row.numericalSource;
    if (row.hurtTarget) {
      this.hurtTarget = row.hurtTarget[0];
      this.hurtTargetNum = row.hurtTarget[1] || -1;
    }
    if (row.buffFirst === 1) this.buffLstBeforeSkill = row.buff ?? NO_CODES;
    else this.buffLstAfterSkill = row.buff ?? NO_CODES;
  }
}

/** A skill with all its effects. Units with the same skill share the instance. */
export class BattleAISkillData {
  private static readonly cache = new WeakMap<SkillBaseLO, BattleAISkillData>();

  static get(id: number): BattleAISkillData | undefined {
    const row = SkillBaseLO.get(id);
    if (!row) return undefined;
    let skill = BattleAISkillData.cache.get(row);
    if (!skill) {
      skill = new BattleAISkillData(row);
      BattleAISkillData.cache.set(row, skill);
    }
    return skill;
  }

  readonly id: number;
  readonly action: Action;
  readonly angerCost: number;
  readonly effectLst: readonly BattleAISkillEffectData[];
  readonly tiggerCondition: TriggerCondition | undefined;
  /** Ids of the skills that follow an attack of the torch. */
  readonly subSkills: readonly number[];
  /** Maximum number of times that a passive skill can be triggered per round. */
  readonly roundTrTimes: number;

  private constructor(row: SkillBaseLO) {
    this.id = row.id;
    this.action = row.action;
    this.angerCost = row.angerCost;
    this.effectLst = (row.skillEffect ?? []).map(
      (effect) => new BattleAISkillEffectData(row.id, effect, row.action === Action.Action),
    );
    this.tiggerCondition = row.tiggerCondition;
    this.subSkills = row.subSkills ?? NO_CODES;
    this.roundTrTimes = row.roundTrTimes;
  }
}

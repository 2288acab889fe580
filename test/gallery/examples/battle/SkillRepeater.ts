import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BattleAISkillData } from '#rules/battle/ai/BattleAISkillData';
import { BattleSimulation } from '#rules/battle/ai/BattleSimulation';
import { executeEffect } from '#rules/battle/ai/effects';
import { SILENT_AGENCY } from '#rules/battle/ai/simulateFight';
import { chooseTargets } from '#rules/battle/ai/targets';
import { BattleBlackboard } from '#rules/battle/BattleBlackboard';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleVo } from '#rules/battle/BattleVo';
import { buildAction } from '#rules/battle/builders';
import { NoBattleBridge } from '#rules/battle/IBattleBridge';
import { BehaviorTreePlayer } from '#rules/behaviorTree/BehaviorTreePlayer';
import { createParser } from '#rules/behaviorTree/defineNodeType';

/** Seconds from the end of the skill to its next use. */
const REPEAT_INTERVAL = 0.6;

export interface PlayedSkill {
  readonly skill: number;
  /** Id of the only effect to play, or 0 for all effects of the skill. */
  readonly effect: number;
  /** Creates the units. The first one uses the skill. */
  readonly makeUnits: () => BattleEntityData[];
  /**
   * Whether each use of the skill gets new units. Otherwise, new units are created only after one side has been
   * defeated.
   */
  readonly needsNewUnits: () => boolean;
}

/** Plays one skill repeatedly, with all effects that the battle rules give it. */
export class SkillRepeater {
  readonly blackboard = new BattleBlackboard(new NoBattleBridge(), () => {});
  /** Seconds of the fight since the skill began. */
  seconds = 0;
  private readonly treePlayer = new BehaviorTreePlayer(this.blackboard);
  private playedSkill: PlayedSkill | undefined;
  private simulation: BattleSimulation | undefined;
  private useCount = 0;
  private timeToNextUse = 0;

  start(playedSkill: PlayedSkill): void {
    this.clear();
    this.playedSkill = playedSkill;
  }

  clear(): void {
    this.treePlayer.clear();
    this.playedSkill = this.simulation = undefined;
    this.timeToNextUse = 0;
  }

  update(dt: number): void {
    if (!this.playedSkill) return;
    this.seconds += dt;
    if (this.treePlayer.isDone) this.timeToNextUse -= dt;
    if (this.timeToNextUse <= 0) this.useSkill(this.playedSkill);
    this.treePlayer.update(dt);
  }

  private useSkill({ skill, effect, makeUnits, needsNewUnits }: PlayedSkill): void {
    if (needsNewUnits() || !this.simulation || isSideDefeated(this.simulation))
      this.simulation = this.createSimulation(makeUnits());
    const { world } = this.simulation;
    this.timeToNextUse = REPEAT_INTERVAL;
    this.seconds = 0;
    const [source] = world.units;
    const action = world.beginAction(source.id, skill);
    for (const each of BattleAISkillData.get(skill)?.effectLst ?? []) {
      if (effect && effect !== each.effectID) continue;
      for (const target of chooseTargets(source, each, world, world.random))
        executeEffect(source, each, target, world, world.random);
    }
    if (!world.waitSkill) world.finishAction();
    this.treePlayer.add(createParser(buildAction(action), this.blackboard, action.results));
  }

  private createSimulation(units: BattleEntityData[]): BattleSimulation {
    const uuid = `skill ${++this.useCount}`;
    this.blackboard.bind(new BattleVo({ uuid, battleType: EBattleType_Battle_Enum.EBattleTypeTest }), units);
    const simulation = new BattleSimulation(SILENT_AGENCY, units, { uuid, maxRound: 1 });
    this.blackboard.aiListener = simulation;
    return simulation;
  }
}

const isSideDefeated = ({ world: { units } }: BattleSimulation): boolean =>
  units.every(({ camp, isDead }) => camp === 2 || isDead) || units.every(({ camp, isDead }) => camp === 1 || isDead);

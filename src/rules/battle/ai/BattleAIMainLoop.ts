import { EAttrType_Battle_Enum as Attr, EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { BattleAIMode, BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import { BattleAIEntityProcess } from './BattleAIEntityProcess';
import { BattleAIUtils } from './BattleAIUtils';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { executeOverdueHits } from './pendingHits';
import { procressPreCmd } from './torch';

/** Duration of a round in which no unit acts, in seconds. */
const IDLE_ROUND_DURATION = 1;

/** Simulates a fight round by round, as fast as the scene can play it. */
export class BattleAIMainLoop {
  private isInRound = false;
  private hasActed = false;
  /** Seconds until the simulation continues. */
  private pause = 0;

  constructor(readonly world: BattleAIWorldData) {}

  /** Continues the simulation by `dt` seconds of the fight's own time. */
  update(dt: number): void {
    const { world } = this;
    procressPreCmd(world);
    executeOverdueHits(world, dt);
    this.pause -= dt;
    this.checkEnd();
    while (!world.isEnd && this.isReady()) {
      this.runNextStep();
      this.checkEnd();
    }
  }

  /** Simulates the rest of the fight at once. */
  simulateToEnd(): void {
    while (!this.world.isEnd) this.update(1);
  }

  private isReady(): boolean {
    const { world } = this;
    if (world.waitSkill || this.pause > 0) return false;
    return world.canOverlapLastAction || !world.agency.waitClient();
  }

  private runNextStep(): void {
    const { world } = this;
    const [unit] = world.doList;
    if (!this.isInRound) this.startRound();
    else if (!unit && this.hasActed) this.endRound();
    else if (!unit) this.startIdleRound();
    else if (unit.isDead) world.doList.shift();
    else {
      if (BattleAIEntityProcess.act(unit, world)) this.hasActed = true;
      BattleAIEntityProcess.stage5AfterAction(unit, world);
    }
  }

  private startRound(): void {
    const { world } = this;
    this.isInRound = true;
    this.hasActed = false;
    world.round++;
    world.agency.startOneRound(world.round);
    // If the player has no heroes in the fight, the enemies have no targets and don't act.
    world.doList = world.aiMode === BattleAIMode.NORMAL ? this.getTurnOrder() : [];
    BattleAIEntityProcess.procressOnRoundStart(world);
  }

  /** Returns the units in the order of their turns: first the leaders, then the heroes by speed, fastest first. */
  private getTurnOrder(): BattleAIEntity[] {
    const heroes = BattleAIUtils.getAlivedEntitesByType(this.world, BattleEntityType.HERO);
    const leaders = BattleAIUtils.getAlivedEntitesByType(this.world, BattleEntityType.SUMMONER);
    return [...leaders, ...BattleAIUtils.sortEntitesByAttrType(heroes, Attr.Speed)];
  }

  private startIdleRound(): void {
    this.hasActed = true;
    this.pause = IDLE_ROUND_DURATION;
  }

  private endRound(): void {
    const { world } = this;
    this.isInRound = false;
    BattleAIEntityProcess.onRoundEnd(world);
    world.agency.endEndRound(world.round);
    this.checkEnd();
    if (world.round >= world.maxRound) this.finish(Result.EBattleResultLose);
  }

  private checkEnd(): void {
    const { world } = this;
    let ours = 0;
    let theirs = 0;
    for (const unit of world.units) {
      if (unit.isDead || unit.type !== BattleEntityType.HERO) continue;
      if (unit.camp === 1) ours++;
      else theirs++;
    }
    if (theirs === 0) this.finish(Result.EBattleResultWin);
    else if (ours === 0 && world.aiMode === BattleAIMode.NORMAL) this.finish(Result.EBattleResultLose);
  }

  private finish(result: Result): void {
    const { world } = this;
    if (world.isEnd) return;
    world.result = result;
    world.agency.onWillFinish();
  }
}

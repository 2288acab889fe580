import { EAttrType_Battle_Enum as Attr, EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { BattleAIMode, BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import { BattleAIEntityProcess } from './BattleAIEntityProcess';
import { BattleAIUtils } from './BattleAIUtils';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { executeWaiting } from './events';
import { procressPreCmd } from './torch';

/** Seconds that a round takes in which nobody acts. */
const IDLE_ROUND = 1;

/** Leads a fight from round to round, as far as the scene can follow. */
export class BattleAIMainLoop {
  private isInRound = false;
  private hasActed = false;
  /** Seconds until the fight goes on. */
  private pause = 0;

  constructor(readonly world: BattleAIWorldData) {}

  /** `dt` are seconds of the fight's own time. */
  update(dt: number): void {
    const { world } = this;
    procressPreCmd(world);
    executeWaiting(world, dt);
    this.pause -= dt;
    this.checkEnd();
    while (!world.isEnd && this.isReady()) {
      this.goOn();
      this.checkEnd();
    }
  }

  /** Goes on to the end without anybody who watches. */
  decide(): void {
    while (!this.world.isEnd) this.update(1);
  }

  private isReady(): boolean {
    const { world } = this;
    if (world.waitSkill || this.pause > 0) return false;
    return world.isQuick || !world.agency.waitClient();
  }

  private goOn(): void {
    const { world } = this;
    const [unit] = world.doList;
    if (!this.isInRound) this.startRound();
    else if (!unit && this.hasActed) this.endRound();
    else if (!unit) this.rest();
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
    // While the player fights alone, the enemies have nobody to strike.
    world.doList = world.aiMode === BattleAIMode.NORMAL ? this.turns() : [];
    BattleAIEntityProcess.procressOnRoundStart(world);
  }

  /** The leaders open the round, and the fastest hero follows. */
  private turns(): BattleAIEntity[] {
    const heroes = BattleAIUtils.getAlivedEntitesByType(this.world, BattleEntityType.HERO);
    const leaders = BattleAIUtils.getAlivedEntitesByType(this.world, BattleEntityType.SUMMONER);
    return [...leaders, ...BattleAIUtils.sortEntitesByAttrType(heroes, Attr.Speed)];
  }

  private rest(): void {
    this.hasActed = true;
    this.pause = IDLE_ROUND;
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

import { type EntityTriple, toRecord } from '#config/schema/entities';
import type { StageEnemy } from '#config/tables/creep';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getFrightBattleStages } from '#rules/activities/fright';
import { HangUpModule } from '../../hangUp/HangUpModule';
import type { ShowRewardRow } from '../../social/rank/RankConfig';
import { ActivityModule } from '../common/ActivityModule';
import type { FrightCode } from './FrightModule';

/** A step of the challenge: its boss, the campaign stage where the boss first appeared, and the rewards. */
export interface FrightStep {
  readonly id: number;
  readonly stage: number;
  readonly boss: StageEnemy;
  readonly rewards: readonly EntityTriple[];
}

const NO_BOSS: StageEnemy = [0, 1, 0];

const bossAt = (stage: number): StageEnemy =>
  Json.parse(HangUpCreepLO.get(HangUpLO.get(stage)?.round?.[0] ?? 0)?.creep1) ?? NO_BOSS;

/** Returns all steps of the current run, beginning with the first. */
export function curCycleConfig(code: FrightCode): FrightStep[] {
  const { config = [] } = ActivityModule.Ins.getInfo(code) ?? {};
  const { sectionId = 1 } = HangUpModule.Ins.challengeInfo ?? {};
  const stages = ActivityModule.Ins.getData(code)?.extra?.stages ?? getFrightBattleStages(sectionId, config.length);
  return config.map((rewards, i) => ({ id: i + 1, stage: stages[i], boss: bossAt(stages[i]), rewards }));
}

/** Returns the rows of the panel that lists the rewards of each step. */
export function getShowRewardList(): ShowRewardRow[] {
  const { Ins } = ActivityModule;
  const code = Ins.isOpen(Code.ExtremeBattle) ? Code.ExtremeBattle : Code.HalloweenBattle;
  const { currentId = 1 } = Ins.getData(code) ?? {};
  return curCycleConfig(code).map(({ id, rewards }) => ({
    targetDesc: `第${id}关`,
    rewards: rewards.map(toRecord),
    additionData: { id },
    isReceive: id < currentId,
  }));
}

import { type EntityTriple, toRecord } from '#config/schema/entities';
import type { CreepPlace } from '#config/tables/creep';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ShowRewardRow } from '../../social/rank/RankConfig';
import { ActivityModule } from '../common/ActivityModule';

/** A floor: who waits there, and what he pays. */
export interface Floor {
  readonly id: number;
  readonly boss: CreepPlace;
  readonly rewards: readonly EntityTriple[];
}

const NOBODY: CreepPlace = [0, 1, 0];

const bossAt = (stage: number): CreepPlace =>
  Json.parse(HangUpCreepLO.get(HangUpLO.get(stage)?.round?.[0] ?? 0)?.creep1) ?? NOBODY;

/** All floors of the present week, the first one first. */
export function curCycleConfig(code: Code.ExtremeBattle | Code.HalloweenBattle): Floor[] {
  const { config = [] } = ActivityModule.Ins.getInfo(code) ?? {};
  const { stages = [] } = ActivityModule.Ins.getData(code) ?? {};
  return stages.map((stage, i) => ({ id: i + 1, boss: bossAt(stage), rewards: config[i] ?? [] }));
}

/** For the panel that says what each floor pays. */
export function getShowRewardList(): ShowRewardRow[] {
  const code = Code.HalloweenBattle;
  const { currentId = 1 } = ActivityModule.Ins.getData(code) ?? {};
  const { config = [] } = ActivityModule.Ins.getInfo(code) ?? {};
  return config.map((rewards, i) => ({
    targetDesc: `第${i + 1}关`,
    rewards: rewards.map(toRecord),
    additionData: { id: i + 1 },
    isReceive: i + 1 < currentId,
  }));
}

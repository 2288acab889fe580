import { type EntityTriple, toRecord } from '#config/schema/entities';
import type { CreepPlace } from '#config/tables/creep';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { frightStages } from '#rules/activities/fright';
import { HangUpModule } from '../../hangUp/HangUpModule';
import type { ShowRewardRow } from '../../social/rank/RankConfig';
import { ActivityModule } from '../common/ActivityModule';
import type { FrightCode } from './FrightModule';

/** A floor: who waits there, where he was met in the campaign, and what he pays. */
export interface Floor {
  readonly id: number;
  readonly stage: number;
  readonly boss: CreepPlace;
  readonly rewards: readonly EntityTriple[];
}

const NOBODY: CreepPlace = [0, 1, 0];

const bossAt = (stage: number): CreepPlace =>
  Json.parse(HangUpCreepLO.get(HangUpLO.get(stage)?.round?.[0] ?? 0)?.creep1) ?? NOBODY;

/** All floors of the present week, the first one first. */
export function curCycleConfig(code: FrightCode): Floor[] {
  const { config = [] } = ActivityModule.Ins.getInfo(code) ?? {};
  const { sectionId = 1 } = HangUpModule.Ins.challengeInfo ?? {};
  const stages = ActivityModule.Ins.getData(code)?.extra?.stages ?? frightStages(sectionId, config.length);
  return config.map((rewards, i) => ({ id: i + 1, stage: stages[i], boss: bossAt(stages[i]), rewards }));
}

/** For the panel that says what each floor of the present festival pays. */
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

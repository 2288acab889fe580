import { LogMgr } from '#extension/event/LogMgr';
import {
  EBuffType_Battle_Enum,
  EHurtTargetType_Battle_Enum as Filter,
  ETargetType_Battle_Enum as Target,
} from '#proxy/BattleProto';
import type { RandomStream } from '../../RandomStream';
import { BattleEntityType } from '../BattleClientDef';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillEffectData } from './BattleAISkillData';
import type { BattleAIWorldData } from './BattleAIWorldData';

/** Returns the living heroes that belong to a target type. */
export function getEntitesByTargetType(
  source: BattleAIEntity,
  units: readonly BattleAIEntity[],
  targetType: number,
): BattleAIEntity[] {
  const found: BattleAIEntity[] = [];
  for (const unit of units) {
    if (unit.isDead || unit.type !== BattleEntityType.HERO) continue;
    const isMatching =
      targetType === Target.Self ? unit === source : (unit.camp === source.camp) === (targetType === Target.Ally);
    if (isMatching) found.push(unit);
  }
  return found;
}

/**
 * Function that chooses the next target from the candidates, which are in the order of their slots. Returns the index
 * of the target, which is at least `from`.
 */
type TargetChooser = (candidates: readonly BattleAIEntity[], from: number, random: RandomStream) => number;

const chooseRandom: TargetChooser = (candidates, from, random) => from + random.nextInt(candidates.length - from);

function indexOfMin(
  candidates: readonly BattleAIEntity[],
  from: number,
  measure: (unit: BattleAIEntity) => number,
): number {
  let best = from;
  for (let i = from + 1; i < candidates.length; i++) if (measure(candidates[i]) < measure(candidates[best])) best = i;
  return best;
}

const TARGET_CHOOSERS: Readonly<Record<number, TargetChooser>> = {
  [Filter.Random]: chooseRandom,
  [Filter.Front]: (_, from) => from,
  [Filter.LowestLife]: (candidates, from) => indexOfMin(candidates, from, ({ life }) => life),
  [Filter.Back]: (candidates, from) => indexOfMin(candidates, from, ({ id }) => -id),
};

/** Returns the targets of an effect. */
export function chooseTargets(
  source: BattleAIEntity,
  { targetType, hurtTarget, hurtTargetNum }: BattleAISkillEffectData,
  world: BattleAIWorldData,
  random: RandomStream,
): BattleAIEntity[] {
  const candidates = getEntitesByTargetType(source, world.units, targetType);
  if (hurtTarget < 0) return candidates;
  const choose = TARGET_CHOOSERS[hurtTarget];
  if (!choose) LogMgr.log('尚未支持索敌类型', hurtTarget);
  const taunter = findTaunter(source, candidates);
  const count = Math.min(candidates.length, Math.max(1, hurtTargetNum));
  for (let i = 0; i < count; i++) {
    const index = (choose ?? chooseRandom)(candidates, i, random);
    [candidates[i], candidates[index]] = [candidates[index], candidates[i]];
  }
  candidates.length = count;
  if (taunter && !candidates.includes(taunter)) candidates[0] = taunter;
  return candidates;
}

/** Returns the unit that has taunted `source`, if it is among the candidates. */
function findTaunter(source: BattleAIEntity, candidates: readonly BattleAIEntity[]): BattleAIEntity | undefined {
  const tauntBuff = source.buffLst.find(({ type }) => type === EBuffType_Battle_Enum.Taunt);
  return tauntBuff && candidates.find(({ id }) => id === tauntBuff.sourceId);
}

import { LogMgr } from '#extension/event/LogMgr';
import {
  EBuffType_Battle_Enum,
  EHurtTargetType_Battle_Enum as Filter,
  ETargetType_Battle_Enum as Target,
} from '#proxy/BattleProto';
import { BattleEntityType } from '../BattleClientDef';
import type { RandomStream } from '../RandomStream';
import type { BattleAIEntity } from './BattleAIEntity';
import type { BattleAISkillEffectData } from './BattleAISkillData';
import type { BattleAIWorldData } from './BattleAIWorldData';

/** The living heroes that an effect can reach. */
export function getEntitesByTargetType(
  source: BattleAIEntity,
  units: Iterable<BattleAIEntity>,
  targetType: number,
): BattleAIEntity[] {
  const found: BattleAIEntity[] = [];
  for (const unit of units) {
    if (unit.isDead || unit.type !== BattleEntityType.HERO) continue;
    const isMeant =
      targetType === Target.Self ? unit === source : (unit.camp === source.camp) === (targetType === Target.Ally);
    if (isMeant) found.push(unit);
  }
  return found;
}

type Pick = (candidates: BattleAIEntity[], count: number, random: RandomStream) => BattleAIEntity[];

const first = (candidates: BattleAIEntity[], count: number): BattleAIEntity[] => {
  if (candidates.length > count) candidates.length = count;
  return candidates;
};

/** Each may reorder the candidates. */
const FILTERS: Readonly<Record<number, Pick>> = {
  [Filter.Random](candidates, count, random) {
    for (let i = 0; i < count && i < candidates.length - 1; i++) {
      const other = i + random.below(candidates.length - i);
      [candidates[i], candidates[other]] = [candidates[other], candidates[i]];
    }
    return first(candidates, count);
  },
  // Slots count from the front.
  [Filter.Front]: (candidates, count) =>
    first(
      candidates.sort((a, b) => a.id - b.id),
      count,
    ),
  [Filter.LowestLife]: (candidates, count) =>
    first(
      candidates.sort((a, b) => a.life - b.life),
      count,
    ),
};

/** Whom an effect reaches. `more` are targets beyond those that its row names. */
export function chooseTargets(
  source: BattleAIEntity,
  effect: BattleAISkillEffectData,
  world: BattleAIWorldData,
  random: RandomStream,
  more = 0,
): BattleAIEntity[] {
  const candidates = getEntitesByTargetType(source, world.entites.values(), effect.targetType);
  const { hurtTarget, hurtTargetNum } = effect;
  if (hurtTarget < 0) return candidates;
  const pick = FILTERS[hurtTarget];
  if (!pick) LogMgr.log('尚未支持索敌类型', hurtTarget);
  const count = Math.max(1, hurtTargetNum) + more;
  const taunter = taunterOf(source, candidates);
  const picked = (pick ?? FILTERS[Filter.Random])(candidates, count, random);
  if (taunter && !picked.includes(taunter)) picked[0] = taunter;
  return picked;
}

/** Whoever was taunted goes for the one who did it. */
function taunterOf(source: BattleAIEntity, candidates: readonly BattleAIEntity[]): BattleAIEntity | undefined {
  const taunt = source.buffLst.find(({ type }) => type === EBuffType_Battle_Enum.Taunt);
  return taunt && candidates.find(({ id }) => id === taunt.sourceId);
}

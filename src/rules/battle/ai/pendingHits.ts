import type { BattleResVo } from '#proxy/BattleDefProto';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { applyDamageOrHeal, type EffectOnTarget } from './effects';

/** Maximum seconds that a hit waits for the scene to play it. After that it is applied anyway. */
const HIT_TIMEOUT = 5;

/** Postpones a hit until the scene plays it. The damage is calculated then. */
export function deferHit(effectOnTarget: EffectOnTarget): void {
  const { source, effect, target, world, status } = effectOnTarget;
  const event = world.createResult(target, source, effect);
  event.isEventRes = true;
  event.baseResVo.status = status;
  world.addResult(event, target);
  world.waitSkill ??= { action: world.action, quick: false, timeout: HIT_TIMEOUT, pendingHits: [] };
  const [first, second] = world.doList;
  world.waitSkill.quick = !effect.isAction && first?.camp === 1 && second?.camp === 1;
  world.waitSkill.pendingHits.push({ event, effectOnTarget });
}

/** Applies the effect of a hit that has landed. */
export function onExecuteRes(event: BattleResVo, world: BattleAIWorldData): void {
  const info = world.waitSkill;
  const index = info ? info.pendingHits.findIndex((hit) => hit.event === event) : -1;
  if (!info || index < 0) return;
  const [{ effectOnTarget }] = info.pendingHits.splice(index, 1);
  world.action = info.action;
  applyDamageOrHeal(effectOnTarget);
  if (info.pendingHits.length > 0) return;
  world.waitSkill = undefined;
  world.canOverlapLastAction = info.quick;
  world.finishAction();
}

/** Applies the hits that have waited too long for the scene. */
export function executeOverdueHits(world: BattleAIWorldData, dt = HIT_TIMEOUT): void {
  const info = world.waitSkill;
  if (!info) return;
  info.timeout -= dt;
  while (info.timeout <= 0 && info.pendingHits.length > 0) onExecuteRes(info.pendingHits[0].event, world);
}

import type { BattleResVo } from '#proxy/BattleDefProto';
import { BattleAISkillData } from './BattleAISkillData';
import type { BattleAIWorldData } from './BattleAIWorldData';
import { type Deed, strike } from './effects';

/** Seconds after which a result that nobody plays counts as played. */
const PATIENCE = 5;

/** Leaves the deed to the scene: its number is reckoned when the blow lands. */
export function awaitResult({ source, effect, target, world, status }: Deed): void {
  const event = world.newResult(target, source, effect);
  event.isEventRes = true;
  event.baseResVo.status = status;
  world.post(event, target);
  world.waitSkill ??= { action: world.action, quick: false, timeout: PATIENCE, results: [] };
  const [first, second] = world.doList;
  world.waitSkill.quick = !effect.isAction && first?.camp === 1 && second?.camp === 1;
  world.waitSkill.results.push(event);
}

/** A blow has landed. */
export function onExecuteRes(event: BattleResVo, world: BattleAIWorldData): void {
  const info = world.waitSkill;
  const source = world.entites.get(event.sourceId);
  const target = world.entites.get(event.entityId);
  const effect = BattleAISkillData.get(event.skillId)?.effectLst.find(({ effectID }) => effectID === event.effectId);
  if (!info?.results.includes(event) || !source || !target || !effect) return;
  info.results.splice(info.results.indexOf(event), 1);
  world.action = info.action;
  strike({ source, effect, target, world, status: event.baseResVo.status });
  if (info.results.length > 0) return;
  world.waitSkill = undefined;
  world.isQuick = info.quick;
  world.closeAction();
}

/** Nobody plays them, or not in time: they land by themselves. */
export function executeWaiting(world: BattleAIWorldData, dt = PATIENCE): void {
  const info = world.waitSkill;
  if (!info) return;
  info.timeout -= dt;
  while (info.timeout <= 0 && info.results.length > 0) onExecuteRes(info.results[0], world);
}

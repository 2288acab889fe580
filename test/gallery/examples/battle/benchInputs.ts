import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';

/** What the benches have in common. All inputs are texts, as somebody typed them. */
export interface BenchInputs {
  speed: string;
  /** "1": units start whole each time. */
  replace: string;
}

/** What was last played in the skill bench. */
@RefClass
export class BattleDebugCacheVo implements BenchInputs {
  hero = '41000101';
  /** Empty for the hero's active skill. */
  skill = '';
  /** Empty for all effects of the skill. */
  effect = '';
  enemies = '3';
  speed = '1';
  replace = '1';
}

/** What was last played in the bench for whole fights. */
@RefClass
export class BattleAIDebugCacheVo implements BenchInputs {
  heroes = '41000101 41000201 41000301';
  pass = '9';
  speed = '1';
  replace = '1';
}

const keyOf = (inputs: object) => ClassUtils.getClassName(inputs);

/** Fills in what the address names; when it names nothing, what was typed last. */
export function recallInputs(inputs: BenchInputs, address: URLSearchParams): void {
  const named = Object.keys(inputs).filter((name) => address.has(name));
  if (named.length === 0) Object.assign(inputs, UserCacheMgr.Ins.getGlobalData(keyOf(inputs)));
  for (const name of named) Reflect.set(inputs, name, address.get(name));
}

/** A reload finds the inputs again, and so does whoever gets the address. */
export function keepInputs(inputs: BenchInputs): void {
  UserCacheMgr.Ins.saveGlobalData(keyOf(inputs), inputs);
  if (typeof location === 'undefined') return;
  const address = new URLSearchParams(location.search);
  for (const [name, text] of Object.entries(inputs)) address.set(name, text);
  history.replaceState(null, '', `?${address}`);
}

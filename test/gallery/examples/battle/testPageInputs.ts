import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';

/** Inputs that all battle test pages have. The values are text, as in the edit boxes. */
export interface TestPageInputs {
  speed: string;
  /** "1" if each repetition starts with new units at full life. */
  replace: string;
}

/** Inputs last used on the page that tests a skill. */
@RefClass
export class BattleDebugCacheVo implements TestPageInputs {
  hero = '41000101';
  /** Id of a skill. Empty for the hero's active skill. */
  skill = '';
  /** Id of an effect. Empty for all effects of the skill. */
  effect = '';
  enemies = '3';
  speed = '1';
  replace = '1';
}

/** Inputs last used on the page that tests whole fights. */
@RefClass
export class BattleAIDebugCacheVo implements TestPageInputs {
  heroes = '41000101 41000201 41000301';
  pass = '9';
  speed = '1';
  replace = '1';
}

const cacheKeyOf = (inputs: object) => ClassUtils.getClassName(inputs);

/** Fills in the inputs that the address contains. If it contains none, fills in the inputs that were used last. */
export function loadInputs(inputs: TestPageInputs, urlParams: URLSearchParams): void {
  const namesInUrl = Object.keys(inputs).filter((name) => urlParams.has(name));
  if (namesInUrl.length === 0) Object.assign(inputs, UserCacheMgr.Ins.getGlobalData(cacheKeyOf(inputs)));
  for (const name of namesInUrl) Reflect.set(inputs, name, urlParams.get(name));
}

/** Stores the inputs for the next load, and puts them into the address so that it can be shared. */
export function storeInputs(inputs: TestPageInputs): void {
  UserCacheMgr.Ins.saveGlobalData(cacheKeyOf(inputs), inputs);
  if (typeof location === 'undefined') return;
  const urlParams = new URLSearchParams(location.search);
  for (const [name, text] of Object.entries(inputs)) urlParams.set(name, text);
  history.replaceState(null, '', `?${urlParams}`);
}

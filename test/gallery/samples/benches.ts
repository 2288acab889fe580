import type { Samples } from '../views';

const passUrlParams = (urlParams: URLSearchParams) => urlParams;

export default { BattleDebugView: passUrlParams, BattleAIDebugView: passUrlParams } satisfies Samples;

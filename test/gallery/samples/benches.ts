import type { Samples } from '../views';

const inputs = (address: URLSearchParams) => address;

export default { BattleDebugView: inputs, BattleAIDebugView: inputs } satisfies Samples;

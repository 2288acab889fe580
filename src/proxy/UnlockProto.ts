import { serverModule } from './serverModules';

/** Messages about unlocked features. The client ignores them, because it checks the unlock table itself. */
const unlock = serverModule('Unlock');

export class UnlockInfo_Unlock_S2C extends unlock.message({}) {}
export class UnlockRewardInfoP_Unlock_S2C extends unlock.message({}) {}

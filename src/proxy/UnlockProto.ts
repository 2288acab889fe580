import { serverModule } from './serverModules';

/** Messages that the client doesn't read: it determines open features from the unlock table. */
const unlock = serverModule('Unlock');

export class UnlockInfo_Unlock_S2C extends unlock.message({}) {}
export class UnlockRewardInfoP_Unlock_S2C extends unlock.message({}) {}

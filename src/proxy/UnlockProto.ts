import { serverModule } from './serverModules';

/** The client judges by the unlock table itself what is open, so it reads none of these. */
const unlock = serverModule('Unlock');

export class UnlockInfo_Unlock_S2C extends unlock.message({}) {}
export class UnlockRewardInfoP_Unlock_S2C extends unlock.message({}) {}

import { protoModule } from '#extension/socket/ProtoModule';

/** The client judges by the unlock table itself what is open, so it reads none of these. */
const unlock = protoModule('Unlock', 140);

export class UnlockInfo_Unlock_S2C extends unlock.message({}) {}
export class UnlockRewardInfoP_Unlock_S2C extends unlock.message({}) {}

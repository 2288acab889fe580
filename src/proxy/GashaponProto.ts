import { record, repeated, uint32, uint64 } from '#extension/socket/Field';
import type { GashaponType_Common_Enum } from './CommonProto';
import { serverModule } from './serverModules';

const gashapon = serverModule('Gashapon');

/** The player's state of one recruitment pool. */
export class UserGashaponInfo_Gashapon_S2C extends gashapon.message({
  type: uint32<GashaponType_Common_Enum>(1),
  /** Free draws available now. */
  freeTimes: uint32(2),
  /** When the next free draw comes, in epoch seconds. */
  nextFreeDt: uint64(3),
}) {}

export class UserGashaponInfos_Gashapon_S2C extends gashapon.message({
  infos: repeated(record(1, () => UserGashaponInfo_Gashapon_S2C)),
}) {}

import { int32, record, repeated } from '#extension/socket/Field';
import { Equip_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const equip = serverModule('Equip');

export class GetEquipInfo_Equip_C2S extends equip.message({}) {}
export class GetEquipInfoR_Equip_S2C extends equip.message({
  err: int32(1),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
}) {}

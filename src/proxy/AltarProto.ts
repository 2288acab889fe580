import { int32, record, uint32 } from '#extension/socket/Field';
import type { MODULE_Common_Enum } from './CommonProto';
import { serverModule } from './serverModules';

const altar = serverModule('Altar');

/** Field that selects the altar. There is one altar each for heroes, relics and gear. */
const altarFields = { moduleId: uint32<MODULE_Common_Enum>(1) };

/** State of an altar. Not shown anywhere yet. */
export class AltarInfo_Altar_S2C extends altar.message({}) {}
export class AltarInfoP_Altar_S2C extends altar.message({ info: record(1, () => AltarInfo_Altar_S2C) }) {}

export class GetAltarInfo_Altar_C2S extends altar.message(altarFields, { command: 4 }) {}
export class GetAltarInfoR_Altar_S2C extends altar.message({ err: int32(1) }) {}
export class EnterIntoAltar_Altar_C2S extends altar.message(altarFields) {}
export class EnterIntoAltarR_Altar_S2C extends altar.message({ err: int32(1) }) {}
export class UnlockAltar_Altar_C2S extends altar.message(altarFields, { command: 11 }) {}
export class UnlockAltarR_Altar_S2C extends altar.message({ err: int32(1) }) {}
export class ResetAltar_Altar_C2S extends altar.message(altarFields) {}
export class ResetAltarR_Altar_S2C extends altar.message({ err: int32(1) }) {}
export class ModifyColor_Altar_C2S extends altar.message(altarFields, { command: 16 }) {}
export class ModifyColorR_Altar_S2C extends altar.message({ err: int32(1) }) {}

import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import { Rune_GameDef_S2C, SClientReward_GameDef_S2C, UuidCostInfo_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const rune = serverModule('Rune');

/** Field of an answer: rune stacks that the request has changed. A stack with `num` 0 no longer exists. */
const updatedRuneFields = { runeList: extra(repeated(record(15, () => Rune_GameDef_S2C))) };

export class GetRuneInfo_Rune_C2S extends rune.message({}) {}
export class GetRuneInfoR_Rune_S2C extends rune.message({
  err: int32(1),
  runeList: repeated(record(2, () => Rune_GameDef_S2C)),
}) {}

/**
 * Equips a hero with a rune. If another hero wears this rune, that hero loses it. The rune that was in the slot is
 * taken off.
 */
export class PutOnRune_Rune_C2S extends rune.message({ uuid: string(1), heroUuid: string(2), pos: uint32(3) }) {}
export class PutOnRuneR_Rune_S2C extends rune.message({ err: int32(1), ...updatedRuneFields }) {}

export class PutDownRune_Rune_C2S extends rune.message({ uuid: string(1) }) {}
export class PutDownRuneR_Rune_S2C extends rune.message({ err: int32(1), ...updatedRuneFields }) {}

export class PutDownAllRune_Rune_C2S extends rune.message({ heroUuid: string(1) }) {}
export class PutDownAllRuneR_Rune_S2C extends rune.message({ err: int32(1), ...updatedRuneFields }) {}

/** Turns runes into fragments. `costs` contains the number of runes from each stack. */
export class ResolveRune_Rune_C2S extends rune.message({
  costs: repeated(record(1, () => UuidCostInfo_GameDef_S2C)),
}) {}
export class ResolveRuneR_Rune_S2C extends rune.message({
  err: int32(1),
  ...updatedRuneFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Push: rune stacks that were changed by requests of other modules. */
export class RuneListP_Rune_S2C extends rune.message(
  { runeList: repeated(record(1, () => Rune_GameDef_S2C)) },
  { extra: true },
) {}

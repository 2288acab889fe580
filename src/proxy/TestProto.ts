import { int32, record, string } from '#extension/socket/Field';
import { SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

/** Commands for developers. The server refuses them unless it was started for them. */
const test = serverModule('Test');

/** `extra` holds the arguments of `cmd` as JSON text. */
export class MakeTestOper_Test_C2S extends test.message({ cmd: string(1), extra: string(2) }, { command: 174 }) {}
export class MakeTestOperR_Test_S2C extends test.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

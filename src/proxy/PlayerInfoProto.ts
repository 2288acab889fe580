import { int32, int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import { protoModule } from '#extension/socket/ProtoModule';
import { ModuleBaseInfo_GameDef_S2C, PlayerMoney_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';

const playerInfo = protoModule('PlayerInfo', 135);

export class PlayerVip_PlayerInfo_S2C extends playerInfo.message(
  {
    vipLevel: uint32(1),
    exp: uint64(2),
    /** By VIP level: 1 when that level's gift has been taken. */
    vipGiftGot: repeated(uint32(3)),
  },
  { command: 2 },
) {}

/** The answer changes nothing: amounts follow rewards and costs. */
export class GetPlayerMoney_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetPlayerMoneyR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

export class GetPlayerInfo_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetPlayerInfoR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  info: record(2, () => PlayerInfo_PlayerInfo_S2C),
  playerVip: record(3, () => PlayerVip_PlayerInfo_S2C),
  playerMoney: record(4, () => PlayerMoney_GameDef_S2C),
}) {}

/** A payment was credited. */
export class PushRechargeP_PlayerInfo_S2C extends playerInfo.message(
  {
    playerVipInfo: record(1, () => PlayerVip_PlayerInfo_S2C),
    clientReward: record(2, () => SClientReward_GameDef_S2C),
  },
  { command: 17 },
) {}

export class PushRewardP_PlayerInfo_S2C extends playerInfo.message(
  { clientReward: record(1, () => SClientReward_GameDef_S2C) },
  { command: 20 },
) {}

export class PlayerMoneyInfoP_PlayerInfo_S2C extends playerInfo.message({}, { command: 25 }) {}

export class OnNewDayP_PlayerInfo_S2C extends playerInfo.message({}, { command: 32 }) {}

/** The own player. */
export class PlayerInfo_PlayerInfo_S2C extends playerInfo.message(
  {
    playerId: int64(1),
    name: string(2),
    level: int64(3),
    exp: int64(4),
    fightCap: int64(5),
    createDt: int64(6),
    avatar: string(7),
    frame: string(8),
    moduleBaseList: repeated(record(9, () => ModuleBaseInfo_GameDef_S2C)),
    roleSecLevel: uint32(10),
  },
  { command: 35 },
) {}

import { bool, int32, int64, record, repeated, secret, string, uint32 } from '#extension/socket/Field';
import { GetPlayerItemR_Bag_S2C } from './BagProto';
import { GetEquipInfoR_Equip_S2C } from './EquipProto';
import { UserGashaponInfos_Gashapon_S2C } from './GashaponProto';
import { DealOfflineHangUpR_HangUpSystem_S2C, GetHangUpSystemInfoR_HangUpSystem_S2C } from './HangUpSystemProto';
import { GetHeroCommonInfoR_Hero_S2C, GetHeroInfoR_Hero_S2C } from './HeroProto';
import { GetPlayerInfoR_PlayerInfo_S2C } from './PlayerInfoProto';
import { GetSummonerInfoR_Summoner_S2C } from './SummonerProto';
import { serverModule } from './serverModules';
import { GetTaskModuleInfoR_Task_S2C } from './TaskProto';

const loginGame = serverModule('LoginGame');

/** Signs in at the game server with the session key from the login server. */
export class LoginGame_LoginGame_C2S extends loginGame.message({
  name: string(1),
  sessionkey: secret(string(2)),
  deviceId: string(3),
  playerId: int64(4),
  username: string(5),
  codeVersion: string(6),
}) {}

export class LoginGameR_LoginGame_S2C extends loginGame.message(
  {
    err: int32(1),
    /** Whether the player has already named the role. */
    isCreated: bool(2),
    /** Opening time of the server, in epoch seconds. */
    serverOpenDt: int64(3),
  },
  { receiveErr: true },
) {}

/** Heartbeat. */
export class Ping_LoginGame_C2S extends loginGame.message({}) {}
export class PingR_LoginGame_S2C extends loginGame.message({ err: int32(1), serverDtMs: int64(2) }) {}

/** The player's progress in the beginner guide. */
export class GuideInfo_LoginGame_S2C extends loginGame.message({ doneSteps: repeated(uint32(1)) }) {}

/** Requests the initial data of all modules when the player enters the game. */
export class GetLoginGameCommonInfo_LoginGame_C2S extends loginGame.message({}) {}
export class GetLoginGameCommonInfoR_LoginGame_S2C extends loginGame.message(
  {
    err: int32(1),
    playerInfo: record(2, () => GetPlayerInfoR_PlayerInfo_S2C),
    guideInfo: record(3, () => GuideInfo_LoginGame_S2C),
    playerItem: record(4, () => GetPlayerItemR_Bag_S2C),
    offlineHangUp: record(5, () => DealOfflineHangUpR_HangUpSystem_S2C),
    hangUpSystemInfo: record(6, () => GetHangUpSystemInfoR_HangUpSystem_S2C),
    heroInfo: record(7, () => GetHeroInfoR_Hero_S2C),
    heroCommonInfo: record(8, () => GetHeroCommonInfoR_Hero_S2C),
    equipInfo: record(9, () => GetEquipInfoR_Equip_S2C),
    userGashaponInfos: record(10, () => UserGashaponInfos_Gashapon_S2C),
    summonerInfo: record(11, () => GetSummonerInfoR_Summoner_S2C),
    taskInfo: record(12, () => GetTaskModuleInfoR_Task_S2C),
  },
  { receiveErr: true },
) {}

/** Saves completed steps of the beginner guide. */
export class SaveGuide_LoginGame_C2S extends loginGame.message({ doneSteps: repeated(uint32(1)) }) {}
export class SaveGuideR_LoginGame_S2C extends loginGame.message({ err: int32(1) }) {}

import { LogMgr } from '#extension/event/LogMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { UnlockMgr } from '../unlock/UnlockMgr';

/** Everything that the features start from when the game is entered. Any part may be missing. */
export type GameData = GetLoginGameCommonInfoR_LoginGame_S2C;

/** Those who get a part of it, in the order in which they do. */
export enum GameDataOrder {
  Player,
  Wallet,
  Guide,
  Bag,
  HangUp,
  Hero,
  Equip,
  Gashapon,
  Summoner,
  Task,
}

type Take = (data: GameData) => void;

export const takers = new Map<GameDataOrder, Take>();

/** A feature says once, when its file loads, how it takes its part. */
export function takeGameData(order: GameDataOrder, take: Take): void {
  takers.set(order, take);
}

/** What modules need when they enter the game comes first, the features' parts once they have. */
export const handOutPlayerData = (data: GameData): void => handOut(data, (order) => order < GameDataOrder.Bag);
export const handOutGameData = (data: GameData): void => handOut(data, (order) => order >= GameDataOrder.Bag);

/** A part that is broken keeps no other feature from its own. */
function handOut(data: GameData, isWanted: (order: GameDataOrder) => boolean): void {
  for (const [order, take] of [...takers].sort(([a], [b]) => a - b)) {
    if (!isWanted(order)) continue;
    if (order === GameDataOrder.Task && !hasTasks(data)) continue;
    try {
      take(data);
    } catch (error) {
      LogMgr.logError(`The enter-game data of ${GameDataOrder[order]} is broken:`, error);
    }
  }
}

/** Before the tasks open, the server may answer with an error in their place. */
function hasTasks({ taskInfo }: GameData): boolean {
  return taskInfo !== undefined && (!taskInfo.err || UnlockMgr.Ins.checkPass(Module.Task).allow);
}

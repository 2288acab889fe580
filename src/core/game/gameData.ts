import { LogMgr } from '#extension/event/LogMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { UnlockMgr } from '../unlock/UnlockMgr';

/** Data with which the features start when the player enters the game. Any part may be missing. */
export type GameData = GetLoginGameCommonInfoR_LoginGame_S2C;

/** Features that receive a part of the game data, in this order. */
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

type GameDataHandler = (data: GameData) => void;

export const gameDataHandlers = new Map<GameDataOrder, GameDataHandler>();

/** Registers the function that takes a feature's part of the game data. Called once, when the feature's file loads. */
export function onGameData(order: GameDataOrder, handler: GameDataHandler): void {
  gameDataHandlers.set(order, handler);
}

/**
 * Passes the player, wallet and guide data to their features before all other game data, because other features need
 * them.
 */
export const distributePlayerData = (data: GameData): void => callHandlers(data, (order) => order < GameDataOrder.Bag);
/** Passes all other game data to the features, after `distributePlayerData`. */
export const distributeGameData = (data: GameData): void => callHandlers(data, (order) => order >= GameDataOrder.Bag);

/** Passes the game data to the features. An error in one feature doesn't keep the others from getting their data. */
function callHandlers(data: GameData, isWanted: (order: GameDataOrder) => boolean): void {
  for (const [order, handler] of [...gameDataHandlers].sort(([a], [b]) => a - b)) {
    if (!isWanted(order)) continue;
    if (order === GameDataOrder.Task && !hasTasks(data)) continue;
    try {
      handler(data);
    } catch (error) {
      LogMgr.logError(`Failed to read the game data of ${GameDataOrder[order]}:`, error);
    }
  }
}

/** Whether the task data can be used. The server may send an error instead while the task module is locked. */
function hasTasks({ taskInfo }: GameData): boolean {
  return taskInfo !== undefined && (!taskInfo.err || UnlockMgr.Ins.checkPass(Module.Task).allow);
}

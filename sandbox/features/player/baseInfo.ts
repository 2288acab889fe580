import type { MessageOut } from '#extension/socket/ProtoModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { eachSecond } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';

/** Public data of a player. */
export type BaseInfo = MessageOut<typeof BaseInfo_GameDef_S2C>;

type BaseInfoSource = (player: Player, moduleId: Module) => BaseInfo;

const baseInfoSources: BaseInfoSource[] = [];

/**
 * Registers data that a feature adds to all players' base info: `extendBaseInfo((player) => ({ guild: guildOf(player)
 * }))`. Rankings request the info of hundreds of players, so use `memoized` for slow computations.
 */
export const extendBaseInfo = (source: BaseInfoSource): void => void baseInfoSources.push(source);

/**
 * Returns public data of a player. `fightCap` is the strength of the team that the player uses in the feature
 * `moduleId`.
 */
export const baseInfoOf = (player: Player, moduleId = Module.Zero): BaseInfo =>
  Object.assign({ playerId: player.id }, ...baseInfoSources.map((source) => source(player, moduleId)));

/**
 * Number of robots per second whose base info is computed after the server has started. This is done in advance,
 * because rankings request the info of all players at once.
 */
const PRELOADED_PER_SECOND = 10;
const preloadedCounts = new WeakMap<World, number>();

eachSecond((world) => {
  const preloadedCount = preloadedCounts.get(world) ?? 0;
  for (const id of robotIds.slice(preloadedCount, preloadedCount + PRELOADED_PER_SECOND))
    baseInfoOf(world.findPlayer(id));
  preloadedCounts.set(world, preloadedCount + PRELOADED_PER_SECOND);
});

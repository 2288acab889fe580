import type { Point } from '#engine/scene/BaseNode';
import { RouteMap2Name } from '../GuildWarType';

const toPoints = (...pairs: readonly (readonly [x: number, y: number])[]): readonly Point[] =>
  pairs.map(([x, y]) => ({ x, y }));

/**
 * Six points on each route, relative to the centre of the map. The first three belong to the player's guild: start of
 * the soldier, tower, and meeting point. The last three belong to the opponent: meeting point, tower, and start of the
 * soldier.
 */
export const EntityPos: Readonly<Record<string, readonly Point[]>> = {
  Top: toPoints([-272, -120], [-293, 33], [-280, 240], [-170, 255], [-28, 249], [109, 246]),
  Mid: toPoints([-206, -169], [-120, -118], [-50, -35], [35, 15], [87, 73], [161, 158]),
  Bot: toPoints([-161, -263], [110, -298], [230, -275], [290, -255], [298, -59], [289, 113]),
};

export const CrystalPos = toPoints([-278, -251], [274, 217]);

/**
 * Slots of the two soldiers on each route, starting with the soldier of the player's guild. Each slot has its own
 * soldier model.
 */
export const RouteModel: Readonly<Record<string, readonly [own: number, other: number]>> = {
  Top: [5, 2],
  Mid: [6, 3],
  Bot: [4, 1],
};

export const ModelNum = 6;

/** Names of the routes, from top to bottom. */
export const ROUTE_KEYS = Object.values(RouteMap2Name);

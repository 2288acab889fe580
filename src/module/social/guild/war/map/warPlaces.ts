import type { Point } from '#engine/scene/BaseNode';
import { RouteMap2Name } from '../GuildWarType';

const points = (...pairs: readonly (readonly [x: number, y: number])[]): readonly Point[] =>
  pairs.map(([x, y]) => ({ x, y }));

/**
 * By the name of the route: where the own soldier rests, the own tower, where the own soldier and the other one clash, the
 * other tower, and where the other soldier rests. They count from the middle of the map.
 */
export const EntityPos: Readonly<Record<string, readonly Point[]>> = {
  Top: points([-272, -120], [-293, 33], [-280, 240], [-170, 255], [-28, 249], [109, 246]),
  Mid: points([-206, -169], [-120, -118], [-50, -35], [35, 15], [87, 73], [161, 158]),
  Bot: points([-161, -263], [110, -298], [230, -275], [290, -255], [298, -59], [289, 113]),
};

export const CrystalPos = points([-278, -251], [274, 217]);

/** The two soldiers of each route, the own one first, by their slots. Each slot has a model of its own. */
export const RouteModel: Readonly<Record<string, readonly [own: number, other: number]>> = {
  Top: [5, 2],
  Mid: [6, 3],
  Bot: [4, 1],
};

export const ModelNum = 6;

/** The names of the routes, from the top. */
export const ROUTE_WORDS = Object.values(RouteMap2Name);

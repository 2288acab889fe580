/** Top, middle and bottom route. */
export const ROUTES = [1, 2, 3] as const;

export const ROUTE_NAMES: Readonly<Record<number, string>> = { 1: '上路', 2: '中路', 3: '下路' };

/** Number of enemies on a route, as a scouting rocket reports it. Numbers above three are rounded to an even number. */
export const roundEnemyCount = (num: number): number => (num > 3 ? 2 * Math.round(num / 2) : num);

/** Maximum number of members on a route. */
export const MAX_ROUTE_MEMBERS = 10;

/** Top, middle and bottom. */
export const ROUTES = [1, 2, 3] as const;

export const ROUTE_NAMES: Readonly<Record<number, string>> = { 1: '上路', 2: '中路', 3: '下路' };

/** What a rocket shows of so many: nobody can count them all. */
export const aboutNum = (num: number): number => (num > 3 ? 2 * Math.round(num / 2) : num);

/** So many members fit on a route. */
export const ROUTE_PLACES = 10;

/** So many fights a day need no ticket. */
export const FREE_FIGHTS = 1;

/** More tickets nobody buys in a day. */
export const TICKETS_FOR_SALE = 5;

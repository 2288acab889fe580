/** Number of fights per day that need no ticket. */
export const FREE_FIGHTS = 1;

/** Maximum number of tickets that can be bought per day. */
export const MAX_TICKETS_BOUGHT = 5;

/** Beds in which heroes lie: four side by side, a row in each `height`, beside a ladder. */
export const BUNKS = { width: 608, height: 184, first: 86, step: 130, count: 4 } as const;

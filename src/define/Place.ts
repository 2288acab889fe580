/** The places where fights take place. Each is drawn in the same layers. */
export const PLACES = ['meadow', 'canyon', 'dusk', 'snow'] as const;
export type PlaceName = (typeof PLACES)[number];

import type { PlaceName } from '#config/tables/stage';

/** After so much way a layer looks the same again. */
export const LAYER_PERIOD = 1000;
/** From one trodden field to the next. */
export const FIELD_PERIOD = 851;

/** From back to front: the farther one lies, the slower it passes by. */
export const LAYERS = [
  { name: 'far', speed: 0.12, y: 332, height: 220 },
  { name: 'hills', speed: 0.4, y: 232, height: 180 },
  { name: 'ground', speed: 1, y: -194, height: 900 },
] as const;

const DRAWN = new Set<string>(['sky', 'field', ...LAYERS.map(({ name }) => name)]);

/** The picture that a layer of that name shows; nothing for what looks the same everywhere. */
export const pictureOf = (layer: string, place: PlaceName): string | undefined =>
  DRAWN.has(layer) ? `battle/ui/place/${place}/${layer}` : undefined;

export const picturesOf = (place: PlaceName): string[] => [...DRAWN].map((layer) => pictureOf(layer, place)!);

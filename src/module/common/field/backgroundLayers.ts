import type { BattleBackgroundName } from '#config/tables/stage';

/** Width in pixels after which a layer repeats. */
export const LAYER_PERIOD = 1000;
/** Distance in pixels between two battlefields, the patches of trodden ground on which fights take place. */
export const BATTLEFIELD_DISTANCE = 851;

/** Layers from back to front. The more distant ones scroll more slowly. */
export const BACKGROUND_LAYERS = [
  { name: 'far', speed: 0.12, y: 332, height: 220 },
  { name: 'hills', speed: 0.4, y: 232, height: 180 },
  { name: 'ground', speed: 1, y: -194, height: 900 },
] as const;

const LAYERS_WITH_PICTURES = new Set<string>(['sky', 'field', ...BACKGROUND_LAYERS.map(({ name }) => name)]);

/** Returns the picture of a layer for a background, or undefined if the layer looks the same in all backgrounds. */
export const getLayerPicture = (layer: string, backgroundName: BattleBackgroundName): string | undefined =>
  LAYERS_WITH_PICTURES.has(layer) ? `battle/ui/place/${backgroundName}/${layer}` : undefined;

export const getBackgroundPictures = (backgroundName: BattleBackgroundName): string[] =>
  [...LAYERS_WITH_PICTURES].map((layer) => getLayerPicture(layer, backgroundName)!);

import { component, type NodeSpec, node, sprite } from '#component/kit';
import type { BattleBackgroundName } from '#config/tables/stage';
import { BACKGROUND_LAYERS, BATTLEFIELD_DISTANCE, getLayerPicture, LAYER_PERIOD } from './backgroundLayers';

/**
 * Creates a scrolling layer of the background. It is wide enough to fill the screen even when it has moved by a whole
 * period.
 */
const scrollingLayer = (
  { name, y, height }: (typeof BACKGROUND_LAYERS)[number],
  backgroundName: BattleBackgroundName,
): NodeSpec =>
  node(name, {}, [
    sprite(
      name,
      getLayerPicture(name, backgroundName)!,
      { at: [LAYER_PERIOD / 2, y], size: [LAYER_PERIOD * 2, height] },
      { type: 'tiled' },
    ),
  ]);

const fieldSprite = (x: number, backgroundName: BattleBackgroundName): NodeSpec =>
  sprite('field', getLayerPicture('field', backgroundName)!, { at: [x, -35] });

/** Background of a fight, with layers that scroll while the units march. Fills the screen at any zoom of the camera. */
export const battleBackground = (backgroundName: BattleBackgroundName = 'meadow', zoom = 1): NodeSpec =>
  node('place', { at: [0, -6], components: [component('BattleBackground', { zoom })] }, [
    // The sky is wider than the screen because the camera may shake. Its mirrored copy fills the top of tall screens.
    sprite('sky', getLayerPicture('sky', backgroundName)!, { at: [0, 430], size: [760, 800] }),
    sprite('sky', getLayerPicture('sky', backgroundName)!, { at: [0, 1230], size: [760, 800], scale: [1, -1] }),
    sprite('sun', 'battle/ui/place/sun', { at: [180, 372] }),
    sprite('cloud1', 'battle/ui/place/cloud', { at: [-210, 378], scale: 0.95 }),
    sprite('cloud2', 'battle/ui/place/cloud', { at: [60, 404], scale: 0.6 }),
    sprite('cloud3', 'battle/ui/place/cloud', { at: [280, 340], scale: 0.8 }),
    ...BACKGROUND_LAYERS.map((each) => scrollingLayer(each, backgroundName)),
    node('fields', {}, [fieldSprite(0, backgroundName), fieldSprite(BATTLEFIELD_DISTANCE, backgroundName)]),
  ]);

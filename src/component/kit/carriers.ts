import { CARRIER_SIZE } from '#define/CarrierLoads';
import { componentRef, type NodeSpec, node } from '#engine/layout/kit';
import { sprite } from './basics';
import { bindComponent } from './nodeHelpers';

/**
 * Scene in which a pup carries home the goods chosen in a `quantityChooser`. The view must set `goods` of the
 * `CarrierPup` on the node "porter". `isLow` makes the scene lower, so that it fits below a list. `extraNodes` are
 * positioned relative to the middle of the scene.
 */
export function carrierScene(chooserName: string, extraNodes: NodeSpec[] = [], isLow = false): NodeSpec {
  const size: [number, number] = [604, isLow ? 180 : 312];
  const anchor: [number, number] = [0.5, CARRIER_SIZE.feet / CARRIER_SIZE.height];
  const carrierNode = node('porter', {}, [
    sprite('porter_behind', '', { anchor }),
    node('pile', { scale: CARRIER_SIZE.scale }),
    sprite('porter_before', '', { anchor }),
  ]);
  const positionedCarrier = node('porter_way', { at: isLow ? [0, -68] : [102, -110], scale: isLow ? 0.58 : 1 }, [
    bindComponent(
      carrierNode,
      'CarrierPup',
      { pile: 'Node' },
      {
        chooser: componentRef('MultOptGroup', chooserName),
        backSprite: componentRef('GameSprite', 'porter_behind'),
        frontSprite: componentRef('GameSprite', 'porter_before'),
      },
    ),
  ]);
  return node('errand', { size }, [
    sprite('road', `errand/${isLow ? 'strip' : 'road'}`),
    positionedCarrier,
    ...extraNodes,
  ]);
}

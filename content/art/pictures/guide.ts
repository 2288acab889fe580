import { at, gradient, rect } from '../core';
import { COCOA } from '../palette';
import { centeredPicture, type Picture, stretchedPicture } from '../picture';
import * as watchman from '../watchman';

const uiPath = (name: string) => `guide/ui/${name}`;

/**
 * Picture of one part of the watchman. All parts have the same size and centre, so they can be placed on top of each
 * other without offsets.
 */
const watchmanPart = (name: string, drawing: string) =>
  centeredPicture(uiPath(name), 440, 520, at(0, 230, drawing, watchman.WATCHMAN_SIZE));

/** Night watchman who guides new players. */
export default [
  watchmanPart('watchman_body', watchman.watchmanBody()),
  watchmanPart('watchman_head', watchman.watchmanHead()),
  watchmanPart('watchman_arm', watchman.watchmanArm()),
  centeredPicture(uiPath('lamp'), 90, 256, at(0, 0, watchman.watchmanLamp(), watchman.WATCHMAN_SIZE)),
  centeredPicture(uiPath('finger'), 120, 280, watchman.pointingPaw()),
  stretchedPicture(uiPath('speech'), [36, 36, 36, 40], watchman.speechBoard),
  stretchedPicture(uiPath('skip'), [28, 28, 28, 28], (w, h) =>
    rect(1.5, 1.5, w - 3, h - 3, (h - 3) / 2, gradient(COCOA), { stroke: '#FFE3B8', 'stroke-width': 3 }),
  ),
] satisfies Picture[];

import { at } from '../core';
import { centeredPicture, picture, placeOnPage } from '../picture';
import { boxFront, boxInside, pole, STREET_SIZE, street, TREATS, waitingMarshal } from '../waitingMarshal';

/** Pictures for players who look for a guild. */
export default placeOnPage('guild_list', [
  picture('guild/ui/list/street', STREET_SIZE.width, STREET_SIZE.height, street()),
  centeredPicture('guild/ui/list/box_inside', 304, 144, at(0, 66, boxInside())),
  centeredPicture('guild/ui/list/foundling', 190, 180, waitingMarshal()),
  centeredPicture('guild/ui/list/box_front', 228, 120, at(0, 54, boxFront())),
  centeredPicture('guild/ui/list/pole', 32, 352, at(0, 168, pole())),
  ...TREATS.map((treat, i) => centeredPicture(`guild/ui/list/treat${i}`, 100, 100, treat)),
]);

import { at, circle, gradient, ink, path } from '../core';
import { spikedOutline } from '../marks';
import { centeredPicture, type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import { hangingParcel, ropePullScene, ropeSection } from '../ropePullScene';

const uiPath = (name: string) => `activity/ui/342/${name}`;

const spikedBadge =
  path(spikedOutline(24, [58, 48]), gradient(['#FF8B6A', '#D23A25']), ink(4.6)) +
  circle(0, 0, 38, '#fff', { opacity: 0.14 });

export default placeOnPage('groupBuying', [
  picture(uiPath('pull'), 692, 250, ropePullScene(692, 250), 6),
  tiledPicture(uiPath('rope'), 12, 20, ropeSection(20)),
  centeredPicture(uiPath('parcel'), 150, 150, at(0, 12, hangingParcel())),
  centeredPicture(uiPath('badge'), 128, 128, spikedBadge),
]) satisfies Picture[];

import { at } from '../core';
import { headOf } from '../heads';
import { centeredPicture, type Picture, picture, placeOnPage, placeOnPanelsPage } from '../picture';
import { pupAsleep, pupEar, pupEyes, pupFace, pupPaw, pupWithCable } from '../pup';
import { sticker } from '../stickers';

const uiPath = (name: string) => `resources/ui/common/pup/${name}`;

export default [
  ...placeOnPanelsPage([
    centeredPicture(uiPath('face'), 220, 150, pupFace()),
    centeredPicture(uiPath('eyes'), 100, 36, pupEyes()),
    centeredPicture(uiPath('ear'), 130, 150, pupEar()),
    centeredPicture(uiPath('paw'), 80, 60, pupPaw()),
    picture(uiPath('asleep'), 310, 166, at(155, 158, pupAsleep())),
  ]),
  // Pup that is shown when the connection is lost. It has an atlas page of its own, so that it can stay loaded without
  // the other pictures.
  ...placeOnPage('cable', [picture(uiPath('cable'), 284, 154, at(142, 48, pupWithCable()))]),
  // Pup that writes down names with a large pen.
  ...placeOnPage('writer', [
    centeredPicture(uiPath('writer'), 170, 150, at(0, 10, headOf('corgi_rookie'), 0.66)),
    centeredPicture(uiPath('pen'), 130, 130, at(0, 0, sticker('pencil', 84, 3)) + at(-22, 24, pupPaw(), 0.7)),
  ]),
] satisfies Picture[];

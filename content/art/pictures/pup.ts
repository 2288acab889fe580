import { at } from '../core';
import { centered, onPage, onPanels, type Picture, picture } from '../picture';
import { pupAsleep, pupEar, pupEyes, pupFace, pupPaw, pupWithCable } from '../pup';

const own = (name: string) => `resources/ui/common/pup/${name}`;

export default [
  ...onPanels([
    centered(own('face'), 220, 150, pupFace()),
    centered(own('eyes'), 100, 36, pupEyes()),
    centered(own('ear'), 130, 150, pupEar()),
    centered(own('paw'), 80, 60, pupPaw()),
    picture(own('asleep'), 310, 166, at(155, 158, pupAsleep())),
  ]),
  // Is kept for the moment when the line is gone, without the others.
  ...onPage('cable', [picture(own('cable'), 284, 154, at(142, 48, pupWithCable()))]),
] satisfies Picture[];

import { BUNK_BED_LAYOUT } from '#define/BunkBedLayout';
import { bedroom, beds, travelBundle } from '../bunks';
import { centeredPicture, type Picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';

const uiPath = (name: string) => `resources/ui/common/bunks/${name}`;

export default placeOnPage('bunks', [
  tiledPicture(uiPath('beds'), BUNK_BED_LAYOUT.width, BUNK_BED_LAYOUT.height, beds()),
  centeredPicture(uiPath('bundle'), 52, 56, travelBundle()),
  stretchedPicture(uiPath('room'), [22, 22, 22, 22], bedroom),
]) satisfies Picture[];

import { marchTitle, pawPrint, road } from '../march';
import { hitFlash } from '../marks';
import { centeredPicture, picture, placeOnPage } from '../picture';

const uiPath = (name: string) => `hangup/ui/${name}`;

/** Pictures of the report that shows how far the campaign went on while the player was away. */
export default placeOnPage('away', [
  picture(uiPath('away/road'), 720, 1280, road()),
  centeredPicture(uiPath('away/title'), 550, 124, marchTitle()),
  centeredPicture(uiPath('away/hit'), 128, 128, hitFlash(52)),
  centeredPicture(uiPath('lxcg_img_gqdian'), 36, 36, pawPrint(false)),
  centeredPicture(uiPath('lxcg_img_gqdian2'), 36, 36, pawPrint(true)),
]);

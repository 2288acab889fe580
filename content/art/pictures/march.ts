import { marchTitle, print, road } from '../march';
import { burst } from '../marks';
import { centered, onPage, picture } from '../picture';

const uiPath = (name: string) => `hangup/ui/${name}`;

/** Report of the campaign's progress while the player was away. */
export default onPage('away', [
  picture(uiPath('away/road'), 720, 1280, road()),
  centered(uiPath('away/title'), 550, 124, marchTitle()),
  centered(uiPath('away/hit'), 128, 128, burst(52)),
  centered(uiPath('lxcg_img_gqdian'), 36, 36, print(false)),
  centered(uiPath('lxcg_img_gqdian2'), 36, 36, print(true)),
]);

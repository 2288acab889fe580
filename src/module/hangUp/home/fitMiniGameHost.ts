import { Arrangement } from '#engine/arrange/Arrangement';
import { Widget } from '#engine/arrange/Widget';
import type { HangUpView } from '../HangUpView';

/** Hosts of mini games lay their own buttons over the upper right corner: the purse keeps clear of it. */
export function fitMiniGameHost(view: HangUpView): void {
  const purse = view.getElm('resourceBar')!;
  purse.setSize(188, 112);
  Object.assign(purse.getComponent(Widget)!, { right: 216, top: 0 });
  const lines = purse.find('itemNode')!.getComponent(Arrangement)!;
  Object.assign(lines, { type: 'vertical', spacingY: -4 });
  view.getElm('playerInfo')!.y += 8;
  // What a wave has brought shows below the host's buttons.
  view.getElm('purse')!.setPosition(215, -102);
}

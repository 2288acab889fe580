import { at } from '../core';
import { centeredPicture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { flagRod, needle, SEWN_FLAG_PARTS, tangledDog, thread, WORKSHOP_SIZE, workshop } from '../tailor';

/** Workshop for guild flags, with the flag parts in a larger size. */
export default placeOnPage('guild_flags', [
  picture('guild/ui/sewn/workshop', WORKSHOP_SIZE.width, WORKSHOP_SIZE.height, workshop()),
  centeredPicture('guild/ui/sewn/rod', 360, 44, flagRod()),
  ...SEWN_FLAG_PARTS.clothes.map((cloth, i) =>
    centeredPicture(`guild/ui/sewn/gonghui_img_tuan${i + 1}`, 280, 310, at(0, -148, cloth)),
  ),
  ...SEWN_FLAG_PARTS.patches.map((patch, i) =>
    centeredPicture(`guild/ui/sewn/gonghui_img_qizi${i + 1}`, 176, 176, patch),
  ),
  centeredPicture('guild/ui/sewn/lock', 44, 44, sticker('locked', 32, 3)),
  centeredPicture('guild/ui/sewn/needle', 20, 116, at(0, 18, needle())),
  centeredPicture('guild/ui/sewn/thread', 80, 130, at(30, 44, thread())),
  centeredPicture('guild/ui/sewn/tangle', 240, 110, at(-30, 46, tangledDog())),
]);

import { at } from '../core';
import { centered, onPage, picture } from '../picture';
import { sticker } from '../stickers';
import { needle, rod, SEWN, SHOP, tangle, thread, workshop } from '../tailor';

/** Workshop for guild flags, with the flag parts in a larger size. */
export default onPage('guild_flags', [
  picture('guild/ui/sewn/workshop', SHOP.width, SHOP.height, workshop()),
  centered('guild/ui/sewn/rod', 360, 44, rod()),
  ...SEWN.clothes.map((cloth, i) => centered(`guild/ui/sewn/gonghui_img_tuan${i + 1}`, 280, 310, at(0, -148, cloth))),
  ...SEWN.patches.map((patch, i) => centered(`guild/ui/sewn/gonghui_img_qizi${i + 1}`, 176, 176, patch)),
  centered('guild/ui/sewn/lock', 44, 44, sticker('locked', 32, 3)),
  centered('guild/ui/sewn/needle', 20, 116, at(0, 18, needle())),
  centered('guild/ui/sewn/thread', 80, 130, at(30, 44, thread())),
  centered('guild/ui/sewn/tangle', 240, 110, at(-30, 46, tangle())),
]);

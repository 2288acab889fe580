import { node, renderedBy, sprite } from '#component/kit';

/** List cell with the avatar of a player who has bought. */
export const buyerHead = renderedBy(
  node('buyer', { size: [52, 52] }, [
    sprite('head_bg', 'item_frame/common_img_wppzk_0', { size: [52, 52] }),
    sprite('head', '', { size: [46, 46] }),
  ]),
  'ActView342PlayerHeadComponent',
);

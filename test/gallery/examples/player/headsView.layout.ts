/*
 * Lays out a page with three heads side by side above a versus element and a row of medals.
 */
import { entityAvatar, layout, medalRow, page, playerHead, versus } from '#component/kit';

export default layout(
  'gallery/prefabs/headsView',
  page('头像', 'teal', [
    playerHead('head', { at: [-160, 300] }),
    playerHead('stranger', { at: [0, 300] }),
    entityAvatar('hero', { at: [160, 300] }),
    versus('versus', { at: [0, 100] }),
    medalRow('ranks', { at: [0, -80] }),
  ]),
);

import { page } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';
import { entityHead, playerHead, rankRow, versus } from '#module/player/head/heads';

export default layout(
  'gallery/prefabs/headsView',
  page('头像', 'teal', [
    playerHead('head', { at: [-160, 300] }),
    playerHead('stranger', { at: [0, 300] }),
    entityHead('hero', { at: [160, 300] }),
    versus('versus', { at: [0, 100] }),
    rankRow('ranks', { at: [0, -80] }),
  ]),
);

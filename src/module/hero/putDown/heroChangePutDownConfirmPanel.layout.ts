/*
 * Fills the shared pair window with the texts and pictures for handing a hero's level to another.
 */
import { layout, sprite } from '#component/kit';
import { pairWindow } from './pairElements';

export default layout(
  'hero/prefabs/heroChangePutDownConfirmPanel',
  pairWindow({
    title: '宠物继承',
    background: 'hero/ui/hall',
    gift: sprite('gift', 'hero/ui/collar', { scale: 0.74 }),
    listTitle: '由谁继承',
    okCaption: '继承',
  }),
);

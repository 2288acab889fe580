/*
 * Lays out the hero skin panel as a wardrobe, using the same path and model node name as
 * HeroSkinPanel.
 */
import { layout } from '#component/kit';
import { costumeCard, wardrobe, wardrobeFooter } from '../../growth/wardrobe/wardrobeElements';

export default layout(
  'heroDerma/prefabs/heroSkinPanel',
  wardrobe({
    modelNode: 'heroDynamicModel',
    card: costumeCard('HeroSkinPanelItem', 1.1),
    footerNodes: wardrobeFooter(),
  }),
);

import { layout } from '#component/kit';
import { costumeCard, wardrobe, wardrobeFoot } from '../../growth/wardrobe/wardrobeElements';

export default layout(
  'heroDerma/prefabs/heroSkinPanel',
  wardrobe({ model: 'heroDynamicModel', card: costumeCard('HeroSkinPanelItem', 1.1), foot: wardrobeFoot() }),
);

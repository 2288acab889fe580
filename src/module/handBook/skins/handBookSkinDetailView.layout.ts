import { layout } from '#component/kit';
import { costumeCard, wardrobe } from '../../growth/wardrobe/wardrobeElements';
import { skinStory } from './skinElements';

export default layout(
  'handBook/prefabs/handBookSkinDetailView',
  wardrobe({ model: 'heroDynamicModel', card: costumeCard('HeroSkinPanelItem', 1.1), ...skinStory() }),
);

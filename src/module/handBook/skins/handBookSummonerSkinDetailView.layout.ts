import { layout } from '#component/kit';
import { costumeCard, wardrobe } from '../../growth/wardrobe/wardrobeElements';
import { skinStory } from './skinElements';

export default layout(
  'handBook/prefabs/handBookSummonerSkinDetailView',
  wardrobe({ model: 'model', card: costumeCard('SummonerSkinItem'), ...skinStory() }),
);

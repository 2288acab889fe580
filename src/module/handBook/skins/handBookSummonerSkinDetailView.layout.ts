import { layout } from '#component/kit';
import { costumeCard, wardrobe } from '../../growth/wardrobe/wardrobeParts';
import { skinStory } from './skinParts';

export default layout(
  'handBook/prefabs/handBookSummonerSkinDetailView',
  wardrobe({ model: 'model', card: costumeCard('SummonerSkinItem'), ...skinStory() }),
);

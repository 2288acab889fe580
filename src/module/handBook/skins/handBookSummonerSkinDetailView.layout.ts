/*
 * Lays out the leader's skin window; path and `modelNode` must match those in
 * `HandBookSummonerSkinDetailView`, which looks nodes up.
 */
import { layout } from '#component/kit';
import { costumeCard, wardrobe } from '../../growth/wardrobe/wardrobeElements';
import { skinDescription } from './skinElements';

export default layout(
  'handBook/prefabs/handBookSummonerSkinDetailView',
  wardrobe({ modelNode: 'model', card: costumeCard('SummonerSkinItem'), ...skinDescription() }),
);

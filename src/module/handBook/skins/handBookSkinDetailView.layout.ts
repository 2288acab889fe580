/*
 * Lays out the hero skin window; path and `modelNode` must match `skinName` and `modelNode` in
 * `HandBookSkinDetailView`.
 */
import { layout } from '#component/kit';
import { costumeCard, wardrobe } from '../../growth/wardrobe/wardrobeElements';
import { skinDescription } from './skinElements';

export default layout(
  'handBook/prefabs/handBookSkinDetailView',
  wardrobe({ modelNode: 'heroDynamicModel', card: costumeCard('HeroSkinPanelItem', 1.1), ...skinDescription() }),
);

import { button, layout } from '#component/kit';
import { costumeCard, wardrobe, wardrobeFooter } from '../../growth/wardrobe/wardrobeElements';

export default layout(
  'summoner/prefabs/summonerSkinSubView',
  wardrobe({
    modelNode: 'model',
    card: costumeCard('SummonerSkinItem'),
    footerNodes: wardrobeFooter([button('attrNumNode', '总属性', { at: [238, 0], size: [138, 54], skin: 'green' })]),
  }),
);

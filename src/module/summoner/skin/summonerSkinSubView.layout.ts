import { button, layout } from '#component/kit';
import { costumeCard, wardrobe, wardrobeFoot } from '../../growth/wardrobe/wardrobeElements';

export default layout(
  'summoner/prefabs/summonerSkinSubView',
  wardrobe({
    model: 'model',
    card: costumeCard('SummonerSkinItem'),
    foot: wardrobeFoot([button('attrNumNode', '总属性', { at: [238, 0], size: [138, 54], skin: 'green' })]),
  }),
);

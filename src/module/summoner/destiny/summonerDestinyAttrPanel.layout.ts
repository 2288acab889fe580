/*
 * Lays out the window for the destiny attributes: title, constellation picture and attribute list.
 */
import { layout, sprite } from '#component/kit';
import { attributeWindow } from '../../growth/attributeElements';

export default layout(
  'summoner/prefabs/summonerDestinyAttrPanel',
  attributeWindow('总属性', sprite('constellation', 'summoner/ui/constellation'), [{ name: 'attrs' }]),
);

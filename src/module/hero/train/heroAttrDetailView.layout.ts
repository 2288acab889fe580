/*
 * Fills the shared attribute window with a hero in front of a yardstick and two headed sections,
 * one for basic and one for special attributes.
 */
import { heroModel, layout, sprite } from '#component/kit';
import { attributeWindow } from '../../growth/attributeElements';

const heroAtYardstick = {
  ...sprite('wall', 'hero/ui/yardstick'),
  children: [heroModel('heroDynamicModel', { at: [0, -78], scale: 0.34 }, true)],
};

export default layout(
  'hero/prefabs/heroAttrDetailView',
  attributeWindow('狗将属性', heroAtYardstick, [
    { name: 'basic', heading: '【基础属性】' },
    { name: 'special', heading: '【特殊属性】' },
  ]),
);

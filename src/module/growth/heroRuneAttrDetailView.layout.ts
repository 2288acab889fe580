/*
 * Describes the attribute window's layout: one list named `attrs` under a single heading.
 */
import { layout, sprite } from '#component/kit';
import { attributeWindow } from './attributeElements';

export default layout(
  'hero/prefabs/heroRuneAttrDetailView',
  attributeWindow('属性详情', sprite('studs', 'hero/ui/studs'), [{ name: 'attrs', heading: '【基础属性】' }]),
);

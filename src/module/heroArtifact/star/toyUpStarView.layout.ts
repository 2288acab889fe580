/*
 * Lays out the window for a toy's next star as one column: the sewing table, then the section for
 * the next star and the one for the highest star. Both sections are built, and `ToyUpStarView`
 * activates one of them and fills it by node name.
 */
import {
  column,
  columnWindow,
  commonButton,
  costItem,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { CONTENT_WIDTH } from '../toyElements';
import { skillCell, skillChangeRow, starAttributeRow, starPatch } from './starChangeElements';

/** Sewing table on which the next star is ready to be sewn on. */
const sewingTable = (): NodeSpec => ({
  ...sprite('sewing', 'toyMain/ui/sewing'),
  children: [
    node('patches', {}, [
      starPatch('curStars', false, { at: [-180, -48], angle: -4 }),
      starPatch('upStars', true, { at: [180, -48], angle: 4 }),
    ]),
    itemCell('toyItem', { at: [0, 4], isLarge: true, props: { isShowNumLabel: false } }),
  ],
});

/**
 * The row's name is derived from the list, for example 'propertyListLine', so the rows of the two
 * lists have different names.
 */
const attributeList = (name: string): NodeSpec =>
  list(name, { type: 'vertical', item: starAttributeRow(`${name}Line`, [CONTENT_WIDTH, 44]) });

/**
 * `special` and `skills` are switched on separately by the view, since a toy may lack an intended
 * hero or a changed skill.
 */
const nextStarSection = (): NodeSpec =>
  column('starView', { gap: 12 }, [
    attributeList('propertyList'),
    row('special', { gap: 4, size: [10, 34] }, [
      label('specialTips', '属性激活限定：', { style: { size: 22, color: TEXT_COLORS.soft } }),
      label('specialName', '', { style: { size: 22, color: TEXT_COLORS.warning } }),
    ]),
    skillChangeRow([CONTENT_WIDTH, 124]),
    list('costList', { size: [264, 150], gap: 24, item: costItem('cost') }),
    commonButton('upStarBtn', '升星', { size: [280, 96] }),
  ]);

/**
 * Uses a single skill cell instead of a pair, because no next skill exists to compare with. Its 88
 * wide icon makes a cell of 118, which fits the node's height of 124.
 */
const maxStarSection = (): NodeSpec =>
  column('maxStarView', { gap: 16 }, [
    label('maxStarTxt', '该玩具已经达到最大星级', { style: { size: 28, color: TEXT_COLORS.stress } }),
    attributeList('maxStarList'),
    node('maxSkillNode', { size: [CONTENT_WIDTH, 124] }, [skillCell('maxSkill', 88)]),
  ]);

export default layout(
  'toyMain/prefabs/view/toyUpStarView',
  columnWindow({ title: '升星', width: 660 }, [sewingTable(), nextStarSection(), maxStarSection()]),
);

/*
 * Lays out a window that previews the possible random attributes and skills of a relic as two
 * lists, each under its own heading. The lists hold no data here, and a row's texts and icon start
 * empty, so code that opens the view has to fill them.
 */
import {
  bindComponent,
  columnWindow,
  frame,
  label,
  layout,
  list,
  skillItem,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { tapeHeading } from '../../growth/attributeElements';

const WIDTH = 580;

/**
 * Offsets count from the middle of the row, so 30 - WIDTH / 2 puts the icon at -260 and WIDTH / 2
 * - 16 puts the value at 274.
 */
const attributeRow = bindComponent(
  frame('attr', 'panel/value', { size: [WIDTH, 48] }, [
    sprite('attrIcon', '', { at: [30 - WIDTH / 2, 0], size: [38, 38] }),
    label('attrName', '', {
      at: [58 - WIDTH / 2, 0],
      align: 'left',
      size: [230, 40],
      style: { color: TEXT_COLORS.soft },
    }),
    label('attrValue', '', { at: [WIDTH / 2 - 16, 0], align: 'right', size: [270, 40] }),
  ]),
  'HandBookMagicAttrComp',
  { attrIcon: 'GameSprite', attrName: 'Label', attrValue: 'Label' },
);

export default layout(
  'handBook/prefabs/handBookMagicAttrDetailView',
  columnWindow({ title: '属性预览', width: 652 }, [
    tapeHeading('attr_heading', '【随机属性词条预览】'),
    list('attrs', { type: 'vertical', gap: 8, item: attributeRow }),
    tapeHeading('skill_heading', '【随机技能词条预览】'),
    list('skills', { gap: 24, size: [WIDTH, 160], item: skillItem('skill') }),
  ]),
);

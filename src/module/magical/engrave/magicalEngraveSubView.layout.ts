/*
 * Builds the node tree of the engraving page: relic on top, then its entries, the tray of items,
 * the preview and the button. The two cell builders make the templates that the lists repeat, and
 * bindComponent ties each one to its item class. The page looks up nodes by the names given here,
 * so a renamed node also needs a change in the page or the item class.
 */
import {
  bindComponent,
  button,
  column,
  effect,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  richText,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { highChairScene, magicalName } from '../magicalElements';

/**
 * Fits two entry cards side by side: 298 + 8 + 298 = 604. The grid's height of 176 likewise fits
 * two rows of 84 with a gap of 8.
 */
const WIDTH = 604;

/** A seal with the text of an attribute beside it. */
const entryCard = (): NodeSpec => {
  // Shared by both seal pictures, so that the chosen one exactly covers the normal one.
  const seal = { at: [-110, 2] as [number, number], scale: 1.05 };
  const item = frame('entry', 'panel/card', { size: [298, 84] }, [
    sprite('seal', 'magical/ui/seal', seal),
    hidden(sprite('selection', 'magical/ui/seal_chosen', seal)),
    column('entry_lines', { at: [-70, 3], anchor: [0, 0.5], gap: 2, align: 'start', fitsChildren: true }, [
      label('lb_before', '', { style: { size: 20 } }),
      row('arrow', { gap: 4, size: [0, 28] }, [
        sprite('arrow_picture', 'player/ui/arrow', { size: [22, 18] }),
        label('lb_after', '', { align: 'left', size: [186, 28], style: { size: 20, color: TEXT_COLORS.stress } }),
      ]),
    ]),
    hidden(effect('engraveEffect', 'ui_keyincitiao_huang', { scale: 0.5 })),
  ]);
  // Each key is both the name of a node in the card and a field of the item class. The arrow is
  // the whole row, so switching it off hides the new attribute along with the picture.
  const fields = {
    selection: 'Node',
    lb_before: 'Label',
    lb_after: 'Label',
    arrow: 'Node',
    engraveEffect: 'GameSpine',
  } as const;
  return bindComponent(item, 'MagicalEngraveSubViewAttrItem', fields, { touchEnable: true });
};

const engraveItemCell = (): NodeSpec => {
  // The amount comes from lb_owned, which is why the cell's own number label is turned off.
  const item = node('tool', { size: [104, 104] }, [
    itemCell('cell', { width: 96, props: { isShowNumLabel: false } }),
    hidden(effect('choiceEffect', 'ui_wupinkuang', { scale: 96 / 112 }, { defaultAnimation: 'ui_wupinkuang' })),
    label('lb_owned', '', { at: [40, -32], align: 'right', style: { size: 23, color: 0xffffff, outline: 3.6 } }),
  ]);
  return bindComponent(
    item,
    'MagicalEngraveSubViewSkillItem',
    { cell: 'BaseItem', choiceEffect: 'Node', lb_owned: 'Label' },
    { touchEnable: true },
  );
};

export default layout(
  'magical/prefabs/magicalEngraveSubView',
  screen([
    highChairScene('bigItem'),
    magicalName(),
    list('engraveEntries', { at: [0, -46], size: [WIDTH, 176], type: 'grid', gap: 8, item: entryCard() }),
    hidden(
      label('lb_random', '穿上或喂过一口后，才有词条可以刻印', {
        at: [0, -48],
        style: { size: 24, color: TEXT_COLORS.soft },
      }),
    ),
    frame('tray', 'panel/biscuit', { at: [0, -202], size: [WIDTH, 126] }, [
      scrollerList('tools', {
        size: [WIDTH - 20, 116],
        type: 'horizontal',
        gap: 10,
        item: engraveItemCell(),
        props: { needPlayAnimation: false, autoFitCenter: true },
      }),
    ]),
    frame('preview', 'panel/value', { at: [0, -322], size: [WIDTH, 100] }, [
      label('lb_tool', '', { at: [-288, 28], align: 'left', size: [280, 32], style: { size: 25 } }),
      label('lb_preview', '获取技能&属性预览', {
        at: [288, 28],
        align: 'right',
        style: { size: 20, color: TEXT_COLORS.soft },
      }),
      richText('lb_tool_desc', 576, { at: [-288, -16], anchor: [0, 0.5], style: { fontSize: 22, lineHeight: 29 } }),
    ]),
    button('btn_engrave', '刻印', { at: [0, -438], size: [372, 100] }),
  ]),
);

/*
 * Builds the card of an entity: an item cell on the left, and beside it a column with the name,
 * the facts and a line in the warning colour. Arrangement parts fit the rows to their content, so
 * their widths of 100 are only starting values. The EntityBrief component on the card reaches its
 * labels and sprites through references by node name.
 */
import { frame, ink, label, type Spot, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { node, part, partRef, type Tree } from '#engine/layout/kit';

const line = part('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center', spacingX: 12 });

const column = part('Arrangement', { type: 'vertical', resizeMode: 'container', align: 'start', spacingY: 6 });

/** As wide as the name on it. */
const snug = part('Arrangement', { type: 'horizontal', resizeMode: 'container', paddingLeft: 20, paddingRight: 20 });
/**
 * Shared by the cards, so entityBrief spreads it into a new object to add `snug` instead of
 * changing it.
 */
const nameplate = frame('name_bg', 'pill/cocoa', { size: [100, 46] }, [
  label('lb_name', '', { at: [0, 2], style: { size: 28 } }),
]);

/** The cell of an entity on a card, with its name and what is to be known of it at first sight. */
export const entityBrief = (name: string, { size = [560, 144], ...spot }: Spot = {}): Tree => {
  const refs = {
    base_item: partRef('BaseItem', 'base_item'),
    lb_name: partRef('Label', 'lb_name'),
    lb_sub_name: partRef('Label', 'lb_sub_name'),
    lb_num: partRef('Label', 'lb_num'),
    lb_dt: partRef('Label', 'lb_dt'),
    img_tier_icon: partRef('GameSprite', 'img_tier_icon'),
  };
  // Children are placed from the card's middle: at the default width of 560 the cell is at 76 -
  // 280 = -204, and the texts start at 146 - 280 = -134.
  const card = frame(name, 'panel/card', { ...spot, size }, [
    itemCell('base_item', { at: [76 - size[0] / 2, 3], props: { isShowNumLabel: false } }),
    node('texts', { at: [146 - size[0] / 2, 3], anchor: [0, 0.5], parts: [column] }, [
      node('name_line', { size: [100, 46], parts: [line] }, [
        { ...nameplate, parts: [...nameplate.parts!, snug] },
        sprite('img_tier_icon', '', { size: [56, 44] }),
      ]),
      node('facts', { size: [100, 30], parts: [line] }, [
        label('lb_sub_name', '', { style: { color: ink.soft } }),
        label('lb_num', '', { style: { color: ink.stress } }),
      ]),
      label('lb_dt', '', { style: { size: 20, color: ink.warning } }),
    ]),
  ]);
  return { ...card, parts: [...card.parts!, part('EntityBrief', refs)] };
};

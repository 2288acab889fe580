import type { Tree } from '#engine/layout/kit';
import { frame, ink, label, sprite } from './basics';
import { itemCell } from './cells';
import { column, row } from './lines';
import { namePlate } from './plates';
import { type Spot, wired } from './tree';

/** The cell of an entity on a card, with its name and what is to be known of it at first sight. */
export const entityBrief = (name: string, { size = [560, 144], ...spot }: Spot = {}): Tree => {
  const left = -size[0] / 2;
  const texts = column('texts', { at: [left + 146, 3], anchor: [0, 0.5], gap: 6, align: 'start' }, [
    row('name_line', { gap: 12 }, [
      namePlate('lb_name', { height: 46, style: { size: 28 } }),
      sprite('img_tier_icon', '', { size: [56, 44] }),
    ]),
    row('facts', { size: [100, 30], gap: 12 }, [
      label('lb_sub_name', '', { style: { color: ink.soft } }),
      label('lb_num', '', { style: { color: ink.stress } }),
    ]),
    label('lb_dt', '', { style: { size: 20, color: ink.warning } }),
  ]);
  const card = frame(name, 'panel/card', { ...spot, size }, [
    itemCell('base_item', { at: [left + 76, 3], props: { isShowNumLabel: false } }),
    texts,
  ]);
  return wired(card, 'EntityBrief', {
    base_item: 'BaseItem',
    lb_name: 'Label',
    lb_sub_name: 'Label',
    lb_num: 'Label',
    lb_dt: 'Label',
    img_tier_icon: 'GameSprite',
  });
};

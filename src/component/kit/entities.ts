import type { NodeSpec } from '#engine/layout/kit';
import { BALANCED_CELL_WIDTH, balancingPupHeader } from './balancingPup';
import { frame, label, sprite, TEXT_COLORS } from './basics';
import { itemCell } from './cells';
import { bindComponent, type NodeOptions } from './nodeHelpers';
import { namePlate } from './plates';
import { column, row } from './rowAndColumn';

const entityTexts = (nameSize: number): NodeSpec[] => [
  row('name_line', { gap: 12 }, [
    namePlate('lb_name', { height: 46, style: { size: nameSize } }),
    sprite('img_tier_icon', '', { size: [56, 44] }),
  ]),
  row('facts', { size: [100, 30], gap: 12 }, [
    label('lb_sub_name', '', { style: { color: TEXT_COLORS.soft } }),
    label('lb_num', '', { style: { color: TEXT_COLORS.stress } }),
  ]),
  label('lb_dt', '', { style: { size: 20, color: TEXT_COLORS.warning } }),
];

const bindEntityBrief = (nodeSpec: NodeSpec): NodeSpec =>
  bindComponent(nodeSpec, 'EntityBrief', {
    base_item: 'BaseItem',
    lb_name: 'Label',
    lb_sub_name: 'Label',
    lb_num: 'Label',
    lb_dt: 'Label',
    img_tier_icon: 'GameSprite',
  });

const CELL_PROPS = { isShowNumLabel: false };

/** Description of an entity on a card: its cell, its name and its most important facts. */
export const entityBrief = (name: string, { size = [560, 144], ...nodeOptions }: NodeOptions = {}): NodeSpec => {
  const left = -size[0] / 2;
  const cell = itemCell('base_item', { at: [left + 76, 3], props: CELL_PROPS });
  const lines = column('texts', { at: [left + 146, 3], anchor: [0, 0.5], gap: 6, align: 'start' }, entityTexts(28));
  return bindEntityBrief(frame(name, 'panel/card', { ...nodeOptions, size }, [cell, lines]));
};

/**
 * Like `entityBrief`, but a pup on a drum balances the entity's cell. Use this as the upper part of a card, and wrap
 * the card in `balancingPupCard`.
 */
export const balancedBrief = (name: string, width: number): NodeSpec =>
  bindEntityBrief(
    balancingPupHeader(
      name,
      width,
      itemCell('base_item', { width: BALANCED_CELL_WIDTH, props: CELL_PROPS }),
      entityTexts(26),
    ),
  );

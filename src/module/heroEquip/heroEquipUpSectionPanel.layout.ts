/*
 * Builds the prefab layout of a confirmation window as a tree of node specs: a question, two item
 * cells with an arrow between them, a vertical list of changed values and a row of two buttons.
 * Both cells come from one helper, so they differ only in name, x and width.
 */
import {
  button,
  buttonRow,
  columnWindow,
  frame,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  sprite,
} from '#component/kit';
import { growthButton, valueChangeRow } from '../growth/growthElements';

/**
 * Returns siblings without a wrapping node, so callers spread the result into their children.
 * 'curEquip' also yields a plate named 'curEquip_name'.
 */
const pieceWithName = (name: string, x: number, width: number): NodeSpec[] => [
  itemCell(name, { at: [x, 22], width, props: { isShowNumLabel: false } }),
  namePlate(`${name}_name`, { at: [x, -68], background: 'panel/leather' }),
];

/** Window that shows a piece before and after it reaches its next rank. The picture of the later state is larger. */
export default layout(
  'heroEquip/prefabs/heroEquipUpSectionPanel',
  columnWindow({ title: '装备进阶', width: 648, answers: ['cancelBtn', 'okBtn'] }, [
    label('question', '是否进阶此装备', { size: [560, 44], style: { size: 28 } }),
    frame('pair', 'panel/biscuit', { size: [560, 196] }, [
      ...pieceWithName('curEquip', -150, 104),
      sprite('arrow', 'player/ui/arrow', { at: [0, 18] }),
      ...pieceWithName('nextEquip', 150, 126),
    ]),
    list('changes', { type: 'vertical', gap: 8, item: valueChangeRow('change', { size: [560, 52] }) }),
    node('space', { size: [10, 2] }),
    buttonRow([
      button('cancelBtn', '取消', { size: [216, 92], skin: 'purple' }),
      growthButton('okBtn', { size: [260, 108], skin: 'purple' }, '确定'),
    ]),
  ]),
);

import { button, frame, label, type NodeSpec, node, playerHead, renderedBy, row, sprite } from '#component/kit';

const ROW_SIZE: [width: number, height: number] = [576, 104];

/**
 * List row that shows a player, the player's strength, and when the player was last online. `extraNodes` adds other
 * nodes to the row, for example buttons.
 */
const playerRow = (name: string, extraNodes: NodeSpec[]): NodeSpec =>
  node(name, { size: ROW_SIZE }, [
    frame('card', 'panel/card', { size: ROW_SIZE }),
    playerHead('playerHeadNode', { at: [-232, 3], scale: 0.84 }),
    row('strength', { at: [-178, -20], anchor: [0, 0.5], gap: 6, size: [0, 30] }, [
      label('strength_words', '战力', { style: { size: 22, color: 0x8a5432 } }),
      label('fightCapLb', '', { style: { size: 22 } }),
      node('gap', { size: [8, 10] }),
      label('playerStateLb', '', { style: { size: 24 } }),
    ]),
    ...extraNodes,
  ]);

export const memberRow = renderedBy(
  playerRow('member', [
    row('names', { at: [-178, 21], anchor: [0, 0.5], gap: 10, size: [0, 40] }, [
      label('nameLb', '', { style: { size: 26 } }),
      sprite('offcial_img', ''),
    ]),
    button('openOperationBtn', '操作', { at: [214, 2], size: [116, 58], skin: 'brown' }),
  ]),
  'MemberItemComp',
  { openOperationBtn: 'operate' },
);

export const applicantRow = renderedBy(
  playerRow('applicant', [
    label('nameLb', '', { at: [-178, 21], align: 'left', size: [220, 36], style: { size: 26 } }),
    button('rejectBtn', '拒绝', { at: [126, 2], size: [98, 58], skin: 'red' }),
    button('acceptBtn', '同意', { at: [229, 2], size: [98, 58], skin: 'green' }),
  ]),
  'ApplyItemComp',
  { rejectBtn: 'reject', acceptBtn: 'accept' },
);

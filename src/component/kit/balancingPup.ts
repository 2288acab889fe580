import { type NodeSpec, node } from '#engine/layout/kit';
import { sprite } from './basics';
import { bindComponent } from './nodeHelpers';
import { column } from './rowAndColumn';

/** Height by which the balanced cell extends above its card. */
const CELL_OVERHANG = 70;

/** Width of the cells that the pup can balance. */
export const BALANCED_CELL_WIDTH = 92;

/**
 * Upper part of a small card: a pup on a drum balances `cell` above the card's edge, with texts beside it. The cell
 * must be `BALANCED_CELL_WIDTH` pixels wide, and the card must be wrapped in a `balancingPupCard`.
 */
export const balancingPupHeader = (name: string, width: number, cell: NodeSpec, texts: NodeSpec[]): NodeSpec => {
  const balancedNode = node('balance', { at: [1, 110] }, [{ ...cell, at: [0, BALANCED_CELL_WIDTH / 2] }]);
  // The pictures of the pup and its pupils are moved up by 40 pixels, so that the middle of the drum is at the node's
  // position.
  const pupNode = node('acrobat', { at: [76 - width / 2, -22] }, [
    sprite('artist', 'circus/artist', { at: [0, 40] }),
    sprite('pupils', 'circus/pupils', { at: [0, 40] }),
    balancedNode,
  ]);
  return node(name, { size: [width, 160] }, [
    bindComponent(pupNode, 'BalancingPup', { pupils: 'Node', balance: 'Node' }),
    column('texts', { at: [176 - width / 2, 8], anchor: [0, 0.5], gap: 8, align: 'start' }, texts),
  ]);
};

/**
 * Wraps a card that contains a `balancingPupHeader`, and adds space above the card for the balanced cell. Place the
 * returned node instead of the card.
 */
export const balancingPupCard = (name: string, card: NodeSpec): NodeSpec =>
  column(name, {}, [node('rise', { size: [card.size![0], CELL_OVERHANG] }), card]);

import { type NodeSpec, node } from '#engine/layout/kit';
import { sprite } from './basics';
import { column } from './lines';
import { bindComponent } from './tree';

/** How far a cell rises over the card that it belongs to. */
const RISE = 70;

/** The cells that he can hold are so wide. */
export const BALANCED = 92;

/**
 * The head of a small card: a pup on a drum balances its cell, `BALANCED` wide, over the card's edge; the texts stand
 * beside him. The card is a `circusCard`.
 */
export const circusHead = (name: string, width: number, cell: NodeSpec, texts: NodeSpec[]): NodeSpec => {
  const balance = node('balance', { at: [1, 110] }, [{ ...cell, at: [0, BALANCED / 2] }]);
  // The pictures have the drum's middle 40 below their own.
  const acrobat = node('acrobat', { at: [76 - width / 2, -22] }, [
    sprite('artist', 'circus/artist', { at: [0, 40] }),
    sprite('pupils', 'circus/pupils', { at: [0, 40] }),
    balance,
  ]);
  return node(name, { size: [width, 160] }, [
    bindComponent(acrobat, 'BalancingPup', { pupils: 'Node', balance: 'Node' }),
    column('texts', { at: [176 - width / 2, 8], anchor: [0, 0.5], gap: 8, align: 'start' }, texts),
  ]);
};

/** Has room for what rises over the card. Whoever places the card places this, by its name. */
export const balancingPupCard = (name: string, card: NodeSpec): NodeSpec =>
  column(name, {}, [node('rise', { size: [card.size![0], RISE] }), card]);

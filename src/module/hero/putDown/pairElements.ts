import { button, buttonRow, itemCell, label, type NodeSpec, namePlate, node, sprite, window } from '#component/kit';
import { tabbedHeroGrid } from '../roster/heroCells';

const heroSide = (name: 'origin' | 'target', x: number): NodeSpec =>
  node(name, { at: [x, 0] }, [
    itemCell(`${name}HeroItem`, { at: [0, 34], props: { touchEnable: true } }),
    namePlate(`${name}Name`, { at: [0, -48] }),
    label(`${name}Level`, '', { at: [0, -86], size: [190, 30], style: { size: 23, outline: 3.6 } }),
  ]);

export interface PairOptions {
  title: string;
  /** Path of the background picture, 572 × 216 pixels. */
  background: string;
  /** Node of the gift, which moves from one hero to the other. */
  gift: NodeSpec;
  listTitle: string;
  item?: NodeSpec;
  okCaption: string;
}

/** Window with a hero, its chosen partner and the list to choose from. */
export const pairWindow = ({ title, background, gift, listTitle, item, okCaption }: PairOptions): NodeSpec =>
  window({ title, size: [680, 1080] }, [
    {
      ...sprite('place', background, { at: [0, 374] }),
      children: [heroSide('origin', -182), heroSide('target', 182), gift],
    },
    label('listTitle', listTitle, { at: [-298, 243], align: 'left', style: { size: 27 } }),
    tabbedHeroGrid({ at: [0, -111], size: [612, 548], item, choice: { canDisselect: false } }),
    buttonRow(
      [
        button('putDownBtn', '下阵', { size: [216, 88], skin: 'green' }),
        button('okBtn', okCaption, { size: [260, 88] }),
      ],
      { at: [0, -441] },
    ),
  ]);

import { listSheet, type NodeSpec, pinned, type ScrollerListOptions } from '#component/kit';
import { professionFilter } from './professionFilter';

interface CandidatePanelOptions extends Pick<ScrollerListOptions, 'gap' | 'item'> {
  headerNodes?: NodeSpec[];
}

/** Panel with the heroes that can join a team. `headerNodes` are shown above the list. */
export const candidatePanel = ({ headerNodes = [], ...list }: CandidatePanelOptions): NodeSpec =>
  listSheet('content', {
    size: [692, 540],
    background: 'sheet',
    type: 'grid',
    padding: [14, 10],
    heightAbove: 81,
    above: [...headerNodes, pinned(professionFilter(), { top: 16, right: 20 })],
    props: { onceCreateCount: 10 },
    ...list,
  });

import { type NodeSpec, node, renderedBy, sprite, window } from '#component/kit';
import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import { listWithBoxButton } from '../bag/listWithBoxButton';
import { levelFilter, runeCard, runeSlot, suitProgress } from './runeElements';

const WIDTH = 612;

/** Window with the slots of one colour on a piece of the collar, and a list of runes for them. */
export const runeSelectionWindow = (
  title: string,
  item: 'RuneShowItemComp' | 'BattleFormationRuneSelectViewItem',
): NodeSpec =>
  window({ title, size: [680, 960] }, [
    node('strap_node', { at: [0, 358] }, [
      sprite('strap', ''),
      ...Array.from({ length: SLOTS_PER_COLOUR }, (_, i) =>
        runeSlot(`slot${i}`, { at: [(i - (SLOTS_PER_COLOUR - 1) / 2) * 65, 4] }),
      ),
    ]),
    ...listWithBoxButton('runeList', '开符文袋', {
      top: 256,
      width: WIDTH + 12,
      background: 'biscuit',
      gap: 8,
      item: renderedBy(runeCard(), item, { operateBtn: 'operate' }),
      empty: '暂无符文',
    }),
    suitProgress({ at: [-76, 284] }),
    levelFilter('筛选', { at: [244, 284] }),
  ]);

import { commonButton, frame, ink, label, listSheet, node, shownBy, sprite, type Tree, window } from '#component/kit';
import { SLOTS_A_COLOUR } from '#config/growth/gear/runes';
import { levelFilter, runeAttrs, runeSlot, runeStone, suitLine } from './runeParts';

const WIDTH = 612;

const rune = (): Tree =>
  frame('bigBg', 'panel/card', { size: [604, 132] }, [
    runeStone(100, { at: [-240, 4] }),
    frame('nameBg', 'rank/ui/rank/phb_img_mingzik', { at: [-92, 36], size: [180, 44] }, [
      label('runeName', '', { at: [0, 3], size: [156, 36], style: { size: 25 } }),
    ]),
    node('numGroup', { at: [4, 37] }, [
      label('haveNum', '', { at: [4, 0], align: 'left', size: [148, 32], style: { size: 22, color: ink.stress } }),
    ]),
    runeAttrs('attrList', 180, { at: [-88, -22] }),
    commonButton('operateBtn', '穿戴', { at: [218, -8], size: [144, 78] }),
  ]);

/** A piece of the collar with the slots of one colour, and the runes for it. */
export const runeChooser = (title: string, item: 'RuneShowItemComp' | 'BattleFormationRuneSelectViewItem'): Tree =>
  window({ title, size: [680, 960] }, [
    node('strap_node', { at: [0, 358] }, [
      sprite('strap', ''),
      ...Array.from({ length: SLOTS_A_COLOUR }, (_, i) =>
        runeSlot(`slot${i}`, { at: [(i - (SLOTS_A_COLOUR - 1) / 2) * 65, 4] }),
      ),
    ]),
    listSheet('runeList', {
      at: [0, -92],
      size: [WIDTH + 12, 696],
      ground: 'biscuit',
      gap: 8,
      item: shownBy(rune(), item, { operateBtn: 'operate' }),
      empty: '暂无符文',
    }),
    commonButton('bagBtn', '开符文袋', { at: [0, -240], active: false }),
    suitLine({ at: [-76, 284] }),
    levelFilter('筛选', { at: [244, 284] }),
  ]);

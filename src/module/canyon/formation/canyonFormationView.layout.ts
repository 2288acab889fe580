import {
  button,
  cornerTitle,
  FILL_TO_BOTTOM,
  frame,
  iconButton,
  label,
  layout,
  node,
  patternedWall,
  pinned,
  row,
  screen,
  TEXT_COLORS,
} from '#component/kit';
import { formationScene } from '../../formation/board/formationScene';
import { candidatePanel } from '../../formation/editor/candidatePanel';
import { heroWithLife } from './heroCellElements';

const tipLabel = label('format_tip_lb', '', { size: [220, 60], style: { size: 20, color: TEXT_COLORS.soft } });

const fightCapPanel = frame('fightGroup', 'pill/flat', { size: [312, 60] }, [
  row('fight_line', { at: [0, 2], gap: 12 }, [
    label('fight_title', '战力:', { style: { size: 31, color: TEXT_COLORS.number, outline: 4 } }),
    label('fightNum', '', { style: { size: 31, color: TEXT_COLORS.number, outline: 4 } }),
  ]),
]);

const heroListArea = node('below', { size: [720, 695] }, [
  ...patternedWall('leather', FILL_TO_BOTTOM),
  pinned(
    candidatePanel({ gap: [7, 2], item: heroWithLife(), headerNodes: [pinned(tipLabel, { top: 18, left: 20 })] }),
    {
      top: 26,
      bottom: 138,
    },
  ),
  pinned(fightCapPanel, { top: -14 }),
  pinned(
    node('buttons', { size: [680, 104] }, [
      button('talent_btn', '天赋', { at: [-220, 0], size: [180, 84], skin: 'purple' }),
      button('enter_btn', '进入闯关', { at: [88, 0], size: [340, 100] }),
    ]),
    { bottom: 20 },
  ),
]);

export default layout(
  'canyon/prefabs/view/canyon_formation_view',
  screen([
    ...formationScene('canyon'),
    pinned(heroListArea, { top: '45.7%', bottom: 0 }),
    cornerTitle('布阵'),
    pinned(iconButton('help_btn', 'btn/help', { scale: 0.84 }), { top: 9, right: 79 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 9, right: 7 }),
  ]),
);

import {
  cornerTitle,
  FILL_TO_BOTTOM,
  frame,
  iconButton,
  label,
  type NodeSpec,
  node,
  patternedWall,
  pinned,
  row,
  screen,
  TEXT_COLORS,
} from '#component/kit';
import type { Margin } from '#engine/arrange/Widget';
import { formationScene } from '../board/formationScene';
import { candidateCell } from './candidateCell';
import { candidatePanel } from './candidatePanel';

const strengthNode = frame('fightGroup', 'pill/flat', { size: [312, 72] }, [
  row('fight_line', { at: [0, 2], gap: 12 }, [
    label('fight_title', '战力:', { style: { size: 37, color: TEXT_COLORS.number, outline: 4.4 } }),
    label('fightNum', '', { style: { size: 37, color: TEXT_COLORS.number, outline: 4.4 } }),
  ]),
]);

interface EditorOptions {
  /** Top edge of the lower part of the page, which contains the list of heroes. */
  readonly top: NonNullable<Margin>;
  /** Additional nodes on the panel with the heroes. */
  readonly panelNodes?: NodeSpec[];
  /** Additional nodes outside of the panel with the heroes. */
  readonly outerNodes?: NodeSpec[];
}

/** Page for editing a team; see `withTeamEditor`. */
export const editorPage = ({ top, panelNodes = [], outerNodes = [] }: EditorOptions): NodeSpec =>
  screen([
    ...formationScene('meadow'),
    pinned(
      node('middle', { size: [720, 695] }, [
        ...patternedWall('teal', FILL_TO_BOTTOM),
        pinned(candidatePanel({ gap: [7, 0], item: candidateCell, headerNodes: panelNodes }), { top: 0, bottom: 138 }),
        pinned(strengthNode, {}),
        ...outerNodes,
      ]),
      { top, bottom: 0 },
    ),
    cornerTitle('布阵'),
    pinned(iconButton('helpBtn', 'btn/help', { scale: 0.84 }), { top: 9, right: 79 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 9, right: 7 }),
  ]);

import {
  cornerTitle,
  everywhere,
  frame,
  iconButton,
  ink,
  label,
  node,
  pinned,
  row,
  screen,
  scrollerList,
  sheet,
  sprite,
  type Tree,
} from '#component/kit';
import type { Margin } from '#engine/arrange/Widget';
import { teamOnGround } from '../board/teamOnGround';
import { heroToChoose } from './heroToChoose';
import { professionFilter } from './professionFilter';

const fight = frame('fightGroup', 'pill/flat', { size: [312, 72] }, [
  row('fight_line', { at: [0, 2], gap: 12 }, [
    label('fight_title', '战力:', { style: { size: 37, color: ink.number, outline: 4.4 } }),
    label('fightNum', '', { style: { size: 37, color: ink.number, outline: 4.4 } }),
  ]),
]);

const heroes = scrollerList('content', {
  size: [676, 440],
  type: 'grid',
  gap: [7, 0],
  padding: [14, 10],
  item: heroToChoose,
  hasGuest: true,
  fadesInto: 'sheet',
  props: { onceCreateCount: 10 },
});

interface EditorOptions {
  /** Where the heroes to choose from begin. */
  readonly top: NonNullable<Margin>;
  /** What stands on the sheet with the heroes, and around it. */
  readonly onSheet?: Tree[];
  readonly around?: Tree[];
}

/** A page on which a team is put together: see `editingTeams`. */
export const editorPage = ({ top, onSheet = [], around = [] }: EditorOptions): Tree =>
  screen([
    ...teamOnGround('meadow'),
    pinned(
      node('middle', { size: [720, 695] }, [
        pinned(sprite('wall', 'wall/teal', { size: [720, 695] }), everywhere),
        pinned(sprite('wall_pattern', 'wall/paws', { size: [720, 695] }, { type: 'tiled' }), everywhere),
        pinned(
          sheet({ size: [692, 540], ground: 'sheet' }, [
            ...onSheet,
            pinned(professionFilter(), { top: 16, right: 20 }),
            pinned(heroes, { top: 81, bottom: 9 }),
          ]),
          { top: 0, bottom: 138 },
        ),
        pinned(fight, {}),
        ...around,
      ]),
      { top, bottom: 0 },
    ),
    cornerTitle('布阵'),
    pinned(iconButton('helpBtn', 'btn/help', { scale: 0.84 }), { top: 9, right: 79 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 9, right: 7 }),
  ]);

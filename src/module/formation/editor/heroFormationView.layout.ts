import {
  button,
  cornerTitle,
  everywhere,
  filterTab,
  frame,
  growing,
  iconButton,
  ink,
  label,
  layout,
  list,
  node,
  pinned,
  row,
  screen,
  scrollerList,
  sheet,
  sprite,
  type Tree,
  tabBar,
  wired,
} from '#component/kit';
import { formationBoard, signpost } from '../board/boardParts';
import { heroToChoose } from './heroToChoose';

const place = (name: string) => `battle/ui/place/meadow/${name}`;

/** A meadow seen from nearer than in a fight: its farther parts lie closer together. */
const meadow = node('meadow', { size: [720, 600] }, [
  sprite('sky', place('sky'), { size: [720, 600] }),
  sprite('far', place('far'), { at: [0, 170], size: [1000, 220] }),
  sprite('hills', place('hills'), { at: [0, 80], size: [1000, 180] }),
  sprite('ground', place('ground'), { at: [0, -322], size: [1000, 900] }),
  sprite('field', place('field'), { at: [0, -110] }),
]);

/** The ranks as they fight: two in front at the right, three behind them. */
const spots = [
  [270, 48],
  [126, -142],
  [6, 64],
  [-120, -34],
  [-260, -144],
] as const;

const board = formationBoard('formation', { size: [720, 600], spots }, [
  signpost('back', '后 排', [-124, -176]),
  signpost('front', '前 排', [262, -176]),
]);

/** On tall screens whoever stands on the board is larger, and farther from those behind. */
const spread = (tree: Tree): Tree => {
  const { at, size = [0, 0], anchor = [0.5, 0.5] } = tree;
  if (!at) return tree;
  const middle = at[1] + size[1] * (0.5 - anchor[1]);
  return growing(pinned(tree, { verticalCenter: `${middle / 6}%` }), 600, 1.14);
};

const ground = { top: 0, bottom: '53.1%' } as const;

const teamTab = wired(
  node('team', { size: [110, 72] }, [
    frame('itemBg', 'hero/ui/formation/mengchong_btn_wxz', { size: [110, 72] }),
    sprite('arrowImg', 'hero/ui/formation/arrow', { at: [0, 44] }),
    row('name_line', { at: [0, -6], gap: 2 }, [
      sprite('lockImg', 'hero/ui/formation/lock', { size: [34, 34] }),
      label('teamName', '', { style: { size: 27, outline: 3.2 } }),
    ]),
    frame('curImg', 'pill/green', { at: [0, 30], size: [88, 34] }, [
      label('lb_cur', '使用中', { at: [0, 2], style: { size: 20, color: 0xffffff, outline: 2.6 } }),
    ]),
  ]),
  'HeroFormationViewMultiTeamItem',
  { itemBg: 'GameSprite', arrowImg: 'Node', curImg: 'Node', lockImg: 'Node', teamName: 'Label' },
  { touchEnable: true },
);

const fight = frame('fightGroup', 'pill/flat', { size: [312, 72] }, [
  row('fight_line', { at: [0, 2], gap: 12 }, [
    label('fight_title', '战力:', { style: { size: 37, color: ink.number, outline: 4.4 } }),
    label('fightNum', '', { style: { size: 37, color: ink.number, outline: 4.4 } }),
  ]),
]);

const filter = frame('filter', 'pill/biscuit', { size: [420, 62] }, [
  tabBar('filterTabBar', { gap: 2, tab: filterTab([66, 60]), props: { canDisselect: true } }),
]);

const heroes = scrollerList('content', {
  size: [676, 440],
  type: 'grid',
  gap: [7, 0],
  padding: [14, 10],
  item: heroToChoose,
  empty: '暂无数据',
  hasGuest: true,
  fadesInto: 'sheet',
  props: { onceCreateCount: 10 },
});

const teams = list('multiTeamList', { gap: 6, item: teamTab });

export default layout(
  'hero/prefabs/heroFormationView',
  screen([
    pinned(node('distance', { size: [720, 600] }, [growing(meadow, 600)]), ground),
    pinned({ ...board, children: board.children!.map(spread) }, ground),
    pinned(
      node('middle', { size: [720, 695] }, [
        pinned(sprite('wall', 'wall/teal', { size: [720, 695] }), everywhere),
        pinned(sprite('wall_pattern', 'wall/paws', { size: [720, 695] }, { type: 'tiled' }), everywhere),
        pinned(node('teams', { size: [720, 72] }, [teams]), { top: -66 }),
        pinned(
          sheet({ size: [692, 540], ground: 'sheet' }, [
            pinned(
              label('holdHint', '长按上阵的狗将\n可换将或重生', {
                size: [214, 60],
                style: { size: 20, color: ink.soft },
              }),
              { top: 18, left: 20 },
            ),
            pinned(filter, { top: 16, right: 20 }),
            pinned(heroes, { top: 81, bottom: 9 }),
          ]),
          { top: 0, bottom: 138 },
        ),
        pinned(fight, {}),
        pinned(button('useFormationBtn', '使用', { size: [260, 92] }), { bottom: 28 }),
      ]),
      { top: '45.7%', bottom: 0 },
    ),
    cornerTitle('布阵'),
    pinned(iconButton('helpBtn', 'btn/help', { scale: 0.84 }), { top: 9, right: 79 }),
    pinned(iconButton('closeBtn', 'btn/close'), { top: 9, right: 7 }),
  ]),
);

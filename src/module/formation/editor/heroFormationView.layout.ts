import {
  button,
  cornerTitle,
  everywhere,
  frame,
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
  wired,
} from '#component/kit';
import { teamOnGround } from '../board/teamOnGround';
import { heroToChoose } from './heroToChoose';
import { professionFilter } from './professionFilter';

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
    ...teamOnGround('meadow'),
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
            pinned(professionFilter(), { top: 16, right: 20 }),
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

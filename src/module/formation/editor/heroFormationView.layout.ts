import {
  bindComponent,
  button,
  frame,
  label,
  layout,
  list,
  node,
  pinned,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { editorPage } from './editorPage';

const teamTab = bindComponent(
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

const teamTabs = list('multiTeamList', { gap: 6, item: teamTab });

const holdHint = label('holdHint', '长按上阵的狗将\n可换将或重生', {
  size: [214, 60],
  style: { size: 20, color: TEXT_COLORS.soft },
});

export default layout(
  'hero/prefabs/heroFormationView',
  editorPage({
    top: '45.7%',
    panelNodes: [pinned(holdHint, { top: 18, left: 20 })],
    outerNodes: [
      pinned(node('teams', { size: [720, 72] }, [teamTabs]), { top: -66 }),
      pinned(button('useFormationBtn', '使用', { size: [260, 92] }), { bottom: 28 }),
    ],
  }),
);

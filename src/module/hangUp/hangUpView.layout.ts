import {
  button,
  checkBox,
  column,
  everywhere,
  frame,
  hidden,
  iconButton,
  ink,
  label,
  layout,
  node,
  part,
  pinned,
  playerHead,
  resourceBar,
  row,
  screen,
  scroller,
  sprite,
  type TextStyle,
  type Tree,
} from '#component/kit';
import { battleScene } from '../battle/scene/battleScene';
import { campaignWidgets } from '../battle/widgets/widgetLayouts';

const light: TextStyle = { color: ink.light };
const outlined: TextStyle = { color: 0xffffff, outline: 3.6 };

/** Places for buttons, one below the other or side by side; the view shows those whose features are open. */
const buttonColumn = (name: string, children: Tree[] = []): Tree =>
  column(name, { anchor: [0.5, 1], gap: 8, size: [100, 100] }, children);
const buttonLine = (name: string): Tree => row(name, { gap: 34, size: [100, 100] }, []);

const player = node('playerInfo', { at: [-204, -64], size: [290, 96] }, [
  frame('playerName_bg', 'panel/leather', { at: [38, 18], size: [230, 44] }),
  label('playerName', '', { at: [-14, 20], align: 'left', size: [160, 36], style: { ...light, size: 25 } }),
  frame('fightcap_bg', 'pill/red', { at: [20, -24], size: [196, 40] }),
  sprite('img_fightcap', 'attr/attack', { at: [-32, -23], size: [36, 36] }),
  label('lb_fightcap', '', {
    at: [-14, -23],
    align: 'left',
    size: [120, 32],
    style: { ...light, size: 24, color: ink.number },
  }),
  playerHead('playerHead', { at: [-98, 0] }),
]);

const wave = (index: number): Tree => sprite(`img_icon${index}`, '', { at: [-132 + 66 * (index - 1), 0] });

const stage = node('stage', { at: [0, -172], size: [328, 108] }, [
  frame('stage_bg', 'panel/sheet', { at: [0, -6], size: [332, 100] }),
  frame('stage_title', 'pill/teal', { at: [0, 42], size: [208, 44] }),
  label('lb_wave_name', '', {
    at: [0, 44],
    size: [180, 36],
    style: { size: 25, color: 0xffffff, outline: 3, outlineColor: 0x0f4a47 },
  }),
  frame('way', 'bar/life_trough', { at: [-33, -10], size: [200, 12] }),
  node('icons', { at: [0, -10] }, [1, 2, 3, 4].map(wave)),
  label('lb_wave', '', { at: [127, -10], size: [56, 36], style: { size: 24 } }),
]);

/** A dark plate with a picture and two lines. */
const plate = (name: string, x: number, pictures: Tree[], lines: Tree[]): Tree =>
  node(name, { at: [x, -160], size: [180, 66], parts: [part('GameButton')] }, [
    frame('bg', 'panel/leather', { size: [180, 66] }),
    ...pictures,
    ...lines,
  ]);

const line = (name: string, y: number, color: number): Tree =>
  label(name, '', { at: [-32, y], align: 'left', size: [114, 28], style: { ...light, size: 21, color } });

const cup = (name: string): Tree => sprite(name, 'shuzhi/trophy', { at: [-58, 0], size: [46, 46] });

const top = pinned(
  node('top', { size: [720, 220], anchor: [0.5, 1] }, [
    player,
    resourceBar('resourceBar', { at: [60, -42], size: [188, 56] }),
    resourceBar('resourceBar2', { at: [258, -42], size: [188, 56] }),
    stage,
    hidden(
      plate(
        'btn_canyon',
        -262,
        [sprite('img_canyon', 'menu/icon_city', { at: [-58, 0], size: [50, 50] })],
        [line('lb_canyon_tip', 13, ink.light), line('lb_canyon_tip2', -13, 0xffd04a)],
      ),
    ),
    hidden(
      plate(
        'node_reward',
        262,
        [cup('img_cup'), cup('img_cup_gray'), cup('img_cup_red')],
        [line('lb_reward', 13, ink.light), line('lb_reward_level', -13, 0xffd04a)],
      ),
    ),
  ]),
  { top: 0, isSafe: true },
);

/** A round button with its caption below; the view shows it when its feature is open. */
const hubButton = (name: string, icon: string, caption: string): Tree =>
  hidden(
    node(name, { size: [100, 96], parts: [part('GameButton')] }, [
      sprite('icon', `hangup/ui/${icon}`, { at: [0, 8] }),
      label('caption', caption, { at: [0, -32], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
      node('notice', { at: [28, 38] }),
    ]),
  );

/** Buttons at one side of the screen. The drawer can be folded away once it holds more than fit. */
const drawer = (side: 'left' | 'right', children: Tree[]): Tree =>
  pinned(
    node(`gp_${side}`, { size: [112, 580] }, [
      scroller(
        `sl_${side}`,
        { size: [112, 520] },
        node(`${side}_content`, { at: [0, 260], size: [112, 520], anchor: [0.5, 1] }, children),
      ),
      hidden(iconButton(`btn_${side}`, 'btn/arrow', { at: [0, -280], scale: 0.6 })),
      hidden(sprite(`gp_${side}Notice`, 'btn/red_dot', { at: [30, -260] })),
    ]),
    { top: 210, [side]: 0 },
  );

const pot = hidden(
  pinned(
    node('btn_offline_reward', { size: [200, 160], parts: [part('GameButton')] }, [
      sprite('bowl', 'hangup/ui/bowl'),
      node('sp_icon1', { parts: [part('GameSpine')] }),
      sprite('img_icon_full', 'tag/full', { at: [70, 40] }),
      label('lb_reward_cd', '', {
        at: [0, -52],
        size: [160, 36],
        style: { ...outlined, size: 27, outlineColor: 0x6e1710 },
      }),
    ]),
    { right: 32, bottom: 218 },
  ),
);

const bottom = [
  hidden(pinned(frame('LEFT_BOTTOM_BG', 'panel/sheet', { size: [432, 114] }), { left: 10, bottom: 226 })),
  pinned(buttonLine('LEFT_BOTTOM'), { left: 30, bottom: 234 }),
  hidden(
    pinned(
      node('btn_left_bottom', { size: [74, 78], parts: [part('GameButton')] }, [
        sprite('img_left_bottom', 'btn/plus'),
        sprite('btn_left_bottom_red', 'btn/red_dot', { at: [28, 28] }),
      ]),
      { left: 20, bottom: 360 },
    ),
  ),
  pot,
  hidden(
    pinned(node('gp_chat', { size: [700, 42] }, [frame('chat_bg', 'panel/tip', { size: [700, 42] })]), { bottom: 174 }),
  ),
  hidden(
    pinned(
      node('gp_addPanel', { size: [200, 60] }, [
        frame('bg_add', 'pill/dark', { size: [200, 50] }),
        label('lb_addcoin', '', { size: [160, 40], style: { ...outlined, size: 28 } }),
      ]),
      { top: 236 },
    ),
  ),
  hidden(
    pinned(
      node('gp_test', { size: [340, 60] }, [
        button('btn_report', '打印战报', { at: [-90, 0], size: [150, 56], skin: 'brown' }),
        checkBox('btn_replay', '重复战斗', { at: [90, 0] }),
      ]),
      { bottom: 420 },
    ),
  ),
];

export default layout(
  'hangup/prefabs/view/hangUpView',
  screen([
    pinned(node('battle_layer', { size: [720, 1280] }, [battleScene(campaignWidgets())]), everywhere),
    pinned(
      node('btn_layer', { size: [720, 1280] }, [
        top,
        drawer('left', [
          buttonColumn('LEFT', [hubButton('MAIL', 'common_icon_youjian', '邮件')]),
          buttonColumn('LEFT_TOP'),
        ]),
        drawer('right', [buttonColumn('RIGHT'), buttonColumn('RIGHT2')]),
        node('gp_right_first_one', { at: [304, 300] }),
        pinned(buttonColumn('LEFT_FIX'), { left: 6, top: 600 }),
        pinned(buttonLine('TOP'), { top: 230 }),
        pinned(buttonLine('CENTER_BOTTOM'), { bottom: 350 }),
        pinned(buttonLine('RIGHT_BOTTOM'), { right: 30, bottom: 380 }),
        ...bottom,
        node('gp_auto'),
      ]),
      everywhere,
    ),
  ]),
);

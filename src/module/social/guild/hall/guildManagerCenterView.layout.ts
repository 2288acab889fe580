import {
  bindComponent,
  button,
  buttonRow,
  column,
  commonButton,
  component,
  countdown,
  effect,
  frame,
  guildFlag,
  hidden,
  iconButton,
  label,
  layout,
  list,
  listSheet,
  type NodeSpec,
  node,
  progressBar,
  renderedBy,
  row,
  sprite,
  TEXT_COLORS,
  tapLayer,
  window,
} from '#component/kit';
import { buildingSprite, uiPath } from './hallElements';
import { memberRow } from './memberRows';

const OUTLINE_STYLE = { outline: 3.4, color: 0xfffdf4 };

const waterJet = (name: string, side: -1 | 1): NodeSpec => ({
  ...sprite(name, uiPath('jet'), { at: [147 * side, 250], scale: [side, 1], anchor: [0, 1] }),
});

/** Scene of the daily sign-in: water from the hydrant fills the guild's progress bar. */
const signInScene = node('yard', { at: [0, 360], size: [632, 316], components: [component('Mask')] }, [
  sprite('land', uiPath('land'), { at: [0, -880], anchor: [0.5, 0] }),
  node('hydrant', { at: [212, -90], scale: 0.6 }, [
    waterJet('jet_left', -1),
    waterJet('jet_right', 1),
    buildingSprite('hydrant', 0, 0),
  ]),
]);

const hiddenEffect = (name: string, source: string, at: [number, number]): NodeSpec =>
  hidden(effect(name, source, { at }, { defaultAnimation: source }));

const signInControls = bindComponent(
  node('sign_in', { at: [0, 360] }, [
    node('button_place', { at: [212, -116] }, [
      commonButton('signInBtn', '签到', { size: [184, 76] }),
      countdown('singInCountDownLb', { at: [0, 54], size: [140, 34] }),
    ]),
    hiddenEffect('signIn_btn_eff', 'ui_lianmengqiandao_01', [212, -112]),
    hiddenEffect('fly_eff01', 'ui_lianmengqiandao_02', [-92, -120]),
    hiddenEffect('fly_eff02', 'ui_lianmengqiandao_03', [-92, -120]),
    hiddenEffect('signIn_pro_eff', 'ui_lianmengqiandao_04', [-92, -120]),
  ]),
  'GuildSignIn',
  {
    signInBtn: 'CommonButtonComponent',
    singInCountDownLb: 'TimerComponent',
    signIn_btn_eff: 'GameSpine',
    fly_eff01: 'GameSpine',
    fly_eff02: 'GameSpine',
    signIn_pro_eff: 'GameSpine',
  },
);

const editButton = (name: string, at?: [number, number]): NodeSpec => iconButton(name, uiPath('pen'), { at });

const guildInfo = node('facts', { at: [0, 360] }, [
  guildFlag('flag', { at: [-256, 88], scale: 0.7 }),
  row('names', { at: [-192, 112], anchor: [0, 0.5], gap: 10, size: [0, 48] }, [
    label('guildNameLb', '', { style: { size: 30, ...OUTLINE_STYLE } }),
    editButton('changeGuildNameBtn'),
  ]),
  row('numbers', { at: [-192, 70], anchor: [0, 0.5], gap: 4, size: [0, 36] }, [
    label('level_words', 'Lv.', { style: { size: 24, ...OUTLINE_STYLE, color: TEXT_COLORS.number } }),
    label('guildLevelLb', '', { style: { size: 24, ...OUTLINE_STYLE, color: TEXT_COLORS.number } }),
    node('gap', { size: [14, 10] }),
    sprite('member', uiPath('member')),
    label('guild_player_count_lb', '', { style: { size: 24, ...OUTLINE_STYLE } }),
  ]),
  frame('notice', 'panel/paper', { at: [-92, -34], size: [416, 104] }, [
    label('guildDescLb', '', { at: [-14, 0], size: [360, 96], style: { size: 22, lineHeight: 30 } }),
    editButton('changeNoticeBtn', [186, 34]),
  ]),
  progressBar('contributionProgressBar', {
    at: [-92, -120],
    size: [416, 40],
    fill: 'blue',
    textSize: 23,
    props: { aniDuration: 0.5 },
  }),
]);

const operationButton = renderedBy(
  button('operationBtn', '任命副盟主', { size: [216, 60], skin: 'brown' }),
  'OperationItem',
  {},
  {
    touchEnable: true,
  },
);

const operationMenu = bindComponent(
  node('operation_menu', { size: [680, 1072] }, [
    tapLayer('maskPanel'),
    column('operateGp', { background: 'panel/sheet', padding: [18, 16], size: [252, 80] }, [
      list('operations', { type: 'vertical', gap: 6, item: operationButton }),
    ]),
  ]),
  'OperationMenu',
  { operateGp: 'Node', operations: 'ListView', maskPanel: 'GameButton' },
);

const smallButton = (name: string, text: string, skin: 'blue' | 'green' | 'yellow' | 'red'): NodeSpec =>
  button(name, text, { size: [144, 76], skin });

export default layout(
  'guild/prefabs/view/guildManagerCenterView',
  window({ title: '联盟中心', size: [680, 1084], color: 'leather' }, [
    signInScene,
    guildInfo,
    signInControls,
    iconButton('help_btn', 'btn/help', { at: [-300, 534] }),
    listSheet('guildMemberListView', {
      at: [0, -108],
      size: [612, 596],
      gap: 10,
      item: memberRow,
      empty: '成员都出去遛弯了',
    }),
    buttonRow(
      [
        smallButton('managementBtn', '管理', 'blue'),
        smallButton('recruitmentBtn', '招募', 'green'),
        smallButton('applicationBtn', '申请', 'yellow'),
        smallButton('quitBtn', '退出', 'red'),
      ],
      { at: [0, -464], gap: 12 },
    ),
    operationMenu,
  ]),
);

import {
  bindComponent,
  checkBox,
  component,
  costButton,
  fillParent,
  frame,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  progressBar,
  resourceBar,
  richText,
  row,
  screen,
  sprite,
  tapLayer,
  textColors,
  withComponents,
} from '#component/kit';

const ui = (name: string): string => `toyMaker/ui/${name}`;
const spine = (name: string): string => `toyMaker/spine/${name}`;

const drifting = bindComponent(
  node('driftAnimContent', { at: [0, 536] }, [hidden(sprite('driftNode', '', { size: [52, 52] }))]),
  'DriftingToys',
  { driftNode: 'Node' },
);

/** Claw machine. Its origin is the centre of the window in the dog's head. */
const machine = bindComponent(
  node('machine', { at: [0, 220] }, [
    node('spBg', { components: [component('GameSpine', { source: spine('ui_wanjuji') })] }),
    node('spEffect', { components: [component('GameSpine', { source: spine('ui_wanjuji_tx') })] }),
    node('popSpine', { at: [0, -412], components: [component('GameSpine', { source: spine('ui_wanjuji_tx') })] }),
  ]),
  'ToyMachine',
  { spBg: 'GameSpine', spEffect: 'GameSpine', popSpine: 'GameSpine' },
);

const points = bindComponent(
  node('rewardNode', { at: [0, -312], size: [640, 72] }, [
    label('lb_points', '积分', { at: [-314, 1], align: 'left', style: { size: 26 } }),
    progressBar('bar', {
      at: [-8, 0],
      size: [484, 32],
      fill: 'gold',
      textSize: 23,
      props: { aniDuration: 0.5, isOverflow: true },
    }),
    node('gift', { at: [282, 0], size: [76, 76], components: [component('GameButton')] }, [
      itemCell('rewardIcon', { width: 72 }),
    ]),
  ]),
  'ToyPoints',
  { bar: 'commonProgressBar', gift: 'GameButton', rewardIcon: 'BaseItem' },
);

const pill = (name: string, children: NodeSpec[]): NodeSpec =>
  row(name, { at: [-180, -569], ground: 'pill/dark', padding: [18, 4], size: [200, 38] }, children);
const freeText = (name: string, text: string): NodeSpec => label(name, text, { style: { size: 23, color: 0xc9f78a } });

const counter = frame('counter', 'window/teal', { at: [0, -427], size: [696, 422] });

export default layout(
  'toyMaker/prefabs/view/toyMakerView',
  screen([
    pinned(sprite('sky', ui('sky'), { size: [720, 1280] }), fillParent),
    sprite('rays', 'joy/rays', { at: [0, 200], scale: 2.4, color: 0xfff3c4, opacity: 150 }),
    drifting,
    counter,
    machine,
    frame('title_plate', 'window/title', { at: [0, 451], size: [276, 83] }, [
      label('title_text', '玩具机', {
        at: [0, 4],
        style: { size: 42, outline: 5, outlineColor: 0x6e1710, color: 0xfff6d8 },
      }),
    ]),
    iconButton('btn_preview', ui('preview'), { at: [-300, -124] }),
    label('lb_preview', '奖励预览', { at: [-300, -166], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
    iconButton('instructions', 'btn/help', { at: [300, -128] }),
    points,
    frame('tip_bubble', ui('bubble'), { at: [0, -384], size: [460, 60] }),
    richText('highTips', 0, { at: [0, -376], style: { fontSize: 24 } }),
    costButton('btn_common', '普通抓取', { at: [-180, -477], size: [272, 114], skin: 'blue' }),
    costButton('btn_senior', '高级抓取', { at: [144, -477], size: [344, 114] }),
    withComponents(
      pill('gp_height_free', [freeText('lb_height_free_time', ''), freeText('lb_free_later', '后免费')]),
      component('TimerComponent', { timeLabel: { component: 'Label', node: 'lb_height_free_time' } }),
    ),
    hidden(pill('gp_free', [freeText('lb_free', '本次免费')])),
    checkBox('toggle_skip', '跳过动画', { at: [144, -569], style: { size: 25, color: textColors.text } }),
    pinned(resourceBar('resource_bar', { size: [600, 56] }), { top: 14, left: 14 }),
    hidden(tapLayer('busy')),
    pinned(iconButton('btnClose', 'btn/close'), { top: 8, right: 14 }),
  ]),
);

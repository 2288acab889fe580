import {
  component,
  frame,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';

const CAPTION_STYLE = { size: 22, color: 0xfff8e2, outline: 3.8 };

/** Round button with a caption below it. */
const captionedButton = (name: string, picture: string, text: string, top: number): NodeSpec =>
  pinned(
    node(name, { size: [96, 96], components: [component('GameButton')] }, [
      sprite('icon', `login/ui/login/${picture}`, { at: [0, 10] }),
      label('caption', text, { at: [0, -34], style: CAPTION_STYLE }),
    ]),
    { top, right: 4 },
  );

const guideToggle = pinned(
  node('guide_btn', { size: [96, 96], components: [component('Toggle', { checkMark: nodeRef('selected') })] }, [
    sprite('unselected', 'toggle/check_off', { at: [0, 10] }),
    sprite('selected', 'toggle/check_on', { at: [0, 12] }),
    label('caption', '开启新手', { at: [0, -34], style: CAPTION_STYLE }),
  ]),
  { top: 312, right: 4 },
);

const serverButton = frame('server_btn', 'panel/sheet', { size: [464, 88] }, [
  frame('state', 'pill/cocoa', { at: [-162, 3], size: [104, 52] }, [
    sprite('img_state', '', { at: [-30, 2] }),
    label('lb_state', '', { at: [14, 2], style: { size: 24 } }),
  ]),
  label('lb_server', '', { at: [-21, 3], size: [170, 64], style: { size: 28, color: TEXT_COLORS.text } }),
  frame('choose', 'btn/common_btn_xiaoanniuhuang', { at: [146, 1], size: [152, 58] }, [
    label('choose_text', '选择服务器', {
      at: [0, 3],
      style: { size: 24, color: 0xffffff, outline: 3.4, outlineColor: 0x8a3d0c },
    }),
  ]),
]);

export default layout(
  'login/prefabs/view/login/loginOptObj',
  screen([
    tapLayer('gp_start', 'tap'),
    pinned(label('hint', '点击屏幕开始游戏', { style: { size: 42, color: 0xffffff, outline: 5.5 } }), { bottom: 124 }),
    captionedButton('user_btn', 'account', '切换账号', 30),
    captionedButton('notice_btn', 'notice', '公告', 126),
    captionedButton('fix_btn', 'repair', '修复', 222),
    guideToggle,
    pinned(withComponents(serverButton, component('GameButton')), { bottom: 200 }),
  ]),
);

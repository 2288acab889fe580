import {
  commonButton,
  frame,
  greyable,
  hidden,
  iconButton,
  ink,
  label,
  layout,
  node,
  pinned,
  redDot,
  richText,
  screen,
  scrollerList,
  sprite,
  wired,
} from '#component/kit';

const ui = (name: string): string => `activity/ui/8/${name}`;

/** Socks hang from their lines, so many pixels apart. */
const [ACROSS, DOWN] = [112.6, 138];

const day = wired(
  node('day', { size: [ACROSS, DOWN] }, [
    hidden(sprite('getImg', ui('gone'), { at: [10, 6] })),
    node('sock', { at: [0, 50] }, [
      sprite('itemBg', ui('sock2'), { at: [10, -44] }),
      sprite('itemIcon', '', { at: [7, -62], size: [54, 54] }),
      label('itemNum', '', { at: [46, -96], align: 'right', style: { size: 22, color: 0xffffff, outline: 3.2 } }),
      redDot('dot', { at: [40, -14] }),
    ]),
    label('dayTips', '', { at: [0, 40], style: { size: 23 } }),
  ]),
  'ActView8Component',
  {
    ...{ itemBg: 'GameSprite', itemIcon: 'GameSprite', itemNum: 'Label', dayTips: 'Label', getImg: 'GameSprite' },
    ...{ sock: 'Node', dot: 'Node' },
  },
);

const washing = node('washing', { size: [720, 870] }, [
  ...[-344, 344].map((x, i) => sprite(`post${i}`, ui('post'), { at: [x, 0] })),
  ...[0, 1, 2, 3, 4].map((row) => sprite(`line${row}`, ui('line'), { at: [0, 417 - DOWN * row] })),
  scrollerList('signList', {
    at: [0, 94],
    size: [680, 5 * DOWN],
    type: 'grid',
    item: day,
    empty: '暂无数据',
    props: { needPlayAnimation: false },
  }),
]);

export default layout(
  'activity/prefabs/views/ActView8',
  screen([
    pinned(sprite('ground', ui('ground')), { bottom: -10 }),
    pinned(washing, { bottom: 214 }),
    pinned(sprite('thief', ui('thief'), { scale: [-1.32, 1.32], anchor: [0.5, 0] }), { bottom: 10, right: 16 }),
    pinned(
      frame('count', 'pill/cocoa', { size: [300, 54] }, [
        richText('signTips', 0, { style: { fontSize: 28, color: ink.lightSoft } }),
      ]),
      { bottom: 166, left: 74 },
    ),
    pinned(greyable(commonButton('signBtn', '签到', { size: [320, 108] })), { bottom: 38, left: 64 }),
    pinned(redDot('sign_dot'), { bottom: 118, left: 362 }),
    pinned(sprite('bannerImg', ''), { top: 46, left: 20 }),
    pinned(iconButton('helpBtn', 'btn/help'), { top: 14, right: 92 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);

import { bindComponent, hidden, label, node, redDot, sprite } from '#component/kit';

export const ui = (name: string): string => `activity/ui/8/${name}`;

/** Horizontal and vertical distance between two socks, in pixels. */
export const [SOCK_DISTANCE_X, SOCK_DISTANCE_Y] = [112.6, 138];

/** A day of a sign-in, shown as a sock on the line. */
export const sockDay = bindComponent(
  node('day', { size: [SOCK_DISTANCE_X, SOCK_DISTANCE_Y] }, [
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
    itemBg: 'GameSprite',
    itemIcon: 'GameSprite',
    itemNum: 'Label',
    dayTips: 'Label',
    getImg: 'GameSprite',
    sock: 'Node',
    dot: 'Node',
  },
);

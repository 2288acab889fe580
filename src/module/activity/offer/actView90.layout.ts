import { layout, row, sprite, stars } from '#component/kit';
import { GIFT_NODE_NAMES } from './giftNodeNames';
import { giftScreen, giftTextLine } from './giftScreen';

/** The hero hangs from the parcel, with the new star beside it. */
export default layout(
  'activity/prefabs/views/ActView90',
  giftScreen(
    {
      title: '升星礼包',
      names: GIFT_NODE_NAMES.ActView90,
      character: 'shiba_flame',
      textLines: [giftTextLine('lb_tip', ''), giftTextLine('lb_limit', '限购1次', false)],
    },
    [
      row('profile', { at: [-222, -190], background: 'pill/dark', size: [0, 56], padding: [18, 0], gap: 8 }, [
        sprite('img_profession', '', { size: [44, 44] }),
        stars('heroStarBig'),
      ]),
    ],
  ),
);

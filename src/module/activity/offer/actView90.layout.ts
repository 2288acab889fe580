import { layout, row, sprite, stars } from '#component/kit';
import { GIFT_NAMES } from './giftNames';
import { giftLine, giftScreen } from './giftScreen';

/** The hero hangs from the parcel, with the new star beside it. */
export default layout(
  'activity/prefabs/views/ActView90',
  giftScreen(
    {
      title: '升星礼包',
      names: GIFT_NAMES.ActView90,
      guest: 'shiba_flame',
      words: [giftLine('lb_tip', ''), giftLine('lb_limit', '限购1次', false)],
    },
    [
      row('profile', { at: [-222, -190], ground: 'pill/dark', size: [0, 56], padding: [18, 0], gap: 8 }, [
        sprite('img_profession', '', { size: [44, 44] }),
        stars('heroStarBig'),
      ]),
    ],
  ),
);

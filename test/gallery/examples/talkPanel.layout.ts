/*
 * Builds the chat window, whose list mixes four kinds of line: messages from others, the player's
 * own messages, news and times. The two message kinds come from one function that mirrors its
 * parts, and the two notes share another. The kinds are told apart by their node names.
 */
import {
  button,
  buttonRow,
  column,
  ink,
  label,
  layout,
  mixedList,
  node,
  richText,
  row,
  sheet,
  shownBy,
  sprite,
  type Tree,
  window,
} from '#component/kit';

/**
 * Stays below the list's width of 576, which leaves 8 free on both sides.
 */
const width = 560;

/** A portrait with the name and a bubble beside it. */
const said = (name: 'other' | 'self'): Tree => {
  const isOwn = name === 'self';
  // Serves both as the horizontal anchor and as the factor for the position below.
  const side = isOwn ? 1 : 0;
  const words = richText('rt_text', 360, { style: { isNarrow: true } });
  const texts = column('texts', { gap: 4, hugs: true, align: isOwn ? 'end' : 'start' }, [
    label('lb_name', '', { style: { size: 22, color: ink.soft } }),
    column('bubble', { ground: isOwn ? 'panel/card_chosen' : 'panel/card', padding: [22, 14], hugs: true }, [words]),
  ]);
  const head = node('head', { size: [88, 88] }, [
    sprite('img_bg', 'item_frame/common_img_wppzk_0', { size: [84, 84] }),
    sprite('face', 'shuzhi/avatar/corgi_rookie', { size: [72, 72] }),
  ]);
  // Puts the outer edge of the row at (0 - 0.5) * 560 = -280 for others and at 280 for the
  // player's own lines. The anchor at the top lets a line grow downwards.
  const spot = { at: [(side - 0.5) * width, 0] as [number, number], anchor: [side, 1] as [number, number] };
  // The order of the parts keeps the head on the outer side in both cases.
  const parts = isOwn ? [texts, head] : [head, texts];
  return shownBy(row(name, { ...spot, gap: 12, hugs: true, align: 'start' }, parts), 'TalkLine');
};

/**
 * A centred line without a head. `style` is spread last, so its values win over the defaults here.
 */
const note = (name: string, style: { color: number }, ground: string): Tree =>
  shownBy(
    column(name, { ground, anchor: [0.5, 1], padding: [20, 6], hugs: true }, [
      richText('rt_text', 480, { style: { isNarrow: true, fontSize: 22, lineHeight: 30, ...style } }),
    ]),
    'TalkLine',
  );

export default layout(
  'gallery/prefabs/talkPanel',
  window({ title: '聊天', size: [648, 960] }, [
    sheet({ at: [0, 20], size: [588, 700] }, [
      mixedList('lines', {
        size: [576, 688],
        gap: 14,
        padding: [0, 14],
        fadesInto: 'biscuit',
        kinds: [
          said('other'),
          said('self'),
          note('news', { color: ink.light }, 'pill/cocoa'),
          note('time', { color: ink.light }, 'pill/dark'),
        ],
        empty: '还没有人说话',
      }),
    ]),
    buttonRow(
      [
        button('btn_older', '更早', { size: [220, 88], skin: 'blue' }),
        button('btn_say', '新消息', { size: [220, 88] }),
      ],
      { at: [0, -396] },
    ),
  ]),
);

/*
 * Lays out a window with a list of records and, below it, a caption and a button that leads on to
 * the broadcast.
 */
import {
  bindComponent,
  button,
  column,
  label,
  layout,
  mixedList,
  richText,
  sheet,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * The binding gives the component its `recordTxt` field, so both names must match. The text is as
 * wide as the paddings allow: 580 - 2 × 18 = 544.
 */
const recordRow = bindComponent(
  column('record', { background: 'panel/card', padding: [18, 14], size: [580, 70] }, [
    richText('recordTxt', 544, { style: { fontSize: 24, lineHeight: 36 } }),
  ]),
  'FriendPetRecordPanelItem',
  { recordTxt: 'RichText' },
);

/**
 * The sheet ends at y = 48 - 403 = -355 and the button starts at -412 + 42 = -370, so a taller
 * sheet would soon cover it.
 */
export default layout(
  'friendPet/prefabs/friendPetRecordPanel',
  window({ title: '记录信息', size: [680, 1000], closeName: 'closeBtn' }, [
    sheet({ at: [0, 48], size: [616, 806], background: 'biscuit' }, [
      mixedList('recordList', {
        size: [596, 790],
        gap: 10,
        padding: [0, 8],
        kinds: [recordRow],
        empty: '什么都没有哦',
        fadesInto: 'biscuit',
        props: { staysAtEnd: false },
      }),
    ]),
    label('broadcastTips', '大家都在玩什么？', { at: [-140, -414], style: { size: 25, color: TEXT_COLORS.soft } }),
    button('broadcastBtn', '萌宠广场', { at: [150, -412], size: [270, 84], skin: 'green' }),
  ]),
);

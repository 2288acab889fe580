/*
 * Lays out a window with the player's own card at the top and a scrolling list of records below
 * it. Each row stacks a header, the record's text and a strip for the commend text, and is drawn
 * by `FriendPetBroadcastRecordPanelItem`.
 */
import {
  column,
  frame,
  iconButton,
  label,
  layout,
  mixedList,
  node,
  playerHead,
  renderedBy,
  richText,
  row,
  sheet,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * Takes no position, because the row that holds the label sets out its children itself.
 */
const textLabel = (name: string, size: number, color: number) => label(name, '', { style: { size, color } });

/**
 * The labels on the right end at x = 286, which leaves 22 to the edge of the card at 616 / 2 =
 * 308.
 */
const ownInfo = node('own', { at: [0, 376] }, [
  frame('own_card', 'panel/card', { size: [616, 118] }),
  playerHead('playerHeadSelf', { at: [-246, 3], scale: 0.9 }),
  label('playerName', '', { at: [-184, 24], align: 'left', size: [220, 38], style: { size: 27 } }),
  label('playerFight', '', { at: [-184, -16], align: 'left', style: { size: 23, color: TEXT_COLORS.soft } }),
  label('commendMyTimes', '', { at: [286, 22], align: 'right', style: { size: 23, color: TEXT_COLORS.stress } }),
  label('commendOtherTimes', '', { at: [286, -16], align: 'right', style: { size: 23, color: TEXT_COLORS.stress } }),
]);

/**
 * The name line is anchored at its left edge, so it grows to the right and stays flush with the
 * time below, which also starts at x = -182. The commend picture and number come after the button
 * so that they lie in front of it. Their positions, 196 and 246, are within its span of 222 ± 55.
 */
const recordHeader = node('head_line', { size: [560, 84] }, [
  playerHead('playerHead', { at: [-232, 0], scale: 0.78 }),
  row('name_line', { at: [-182, 16], anchor: [0, 0.5], gap: 10 }, [
    textLabel('itemName', 25, TEXT_COLORS.text),
    sprite('identityImg', ''),
  ]),
  label('timeTxt', '', { at: [-182, -20], align: 'left', style: { size: 21, color: TEXT_COLORS.soft } }),
  iconButton('commendBtn', 'panel/value', { at: [222, 0], size: [110, 62] }),
  sprite('commendImg', '', { at: [196, 2] }),
  label('commendTImes', '', { at: [246, 0], style: { size: 25 } }),
]);

/**
 * Texts must fit between the side paddings. The record has 580 - 2 × 18 = 544 for its 540, and the
 * commend text has 540 - 2 × 12 = 516 for its 510.
 */
const recordRow = renderedBy(
  column('record', { background: 'panel/card', padding: [18, 12], gap: 4, size: [580, 150] }, [
    recordHeader,
    richText('recordTxt', 540, { style: { fontSize: 24, lineHeight: 34 } }),
    column('commendInfoGroup', { background: 'panel/value', padding: [12, 4], size: [540, 40] }, [
      richText('commendTxt', 510, { style: { fontSize: 21, lineHeight: 30, color: TEXT_COLORS.stress } }),
    ]),
  ]),
  'FriendPetBroadcastRecordPanelItem',
  { commendBtn: 'like' },
);

/**
 * The card ends at y = 376 - 59 = 317 and the sheet starts at -72 + 378 = 306. Making either one
 * taller uses up the gap of 11.
 */
export default layout(
  'friendPet/prefabs/friendPetBroadcastRecordPanel',
  window({ title: '萌宠', size: [680, 1000], closeName: 'closeBtn' }, [
    ownInfo,
    sheet({ at: [0, -72], size: [616, 756], background: 'biscuit' }, [
      mixedList('recordList', {
        size: [596, 740],
        gap: 10,
        padding: [0, 8],
        kinds: [recordRow],
        empty: '什么都没有哦',
        fadesInto: 'biscuit',
        props: { staysAtEnd: false },
      }),
    ]),
  ]),
);

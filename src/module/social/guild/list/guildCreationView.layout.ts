/*
 * Places the flag preview, two flag pagers, the name and declaration fields, the price and the
 * create button one below the other in a window 1040 high.
 */
import { button, editBox, iconButton, label, layout, row, sprite, TEXT_COLORS, window } from '#component/kit';
import { fieldCaption, flagPagers, flagPreview } from './flagElements';

/**
 * Half of 1040 is 520, so yFromTop(244) is 276 and yFromTop(664) is -144.
 */
const WINDOW_HEIGHT = 1040;
/** Converts a distance from the window's upper edge to a y coordinate. */
const yFromTop = (y: number): number => WINDOW_HEIGHT / 2 - y;

/**
 * The name box ends at 70 + 234 = 304 and the dice button spans 244 to 296, so the button lies on
 * the box and must come after it to be on top.
 */
export default layout(
  'guild/prefabs/view/guildCreationView',
  window({ title: '创建联盟', size: [680, WINDOW_HEIGHT], color: 'leather' }, [
    flagPreview([0, yFromTop(244)]),
    ...flagPagers(yFromTop(548)),
    fieldCaption('name', '联盟名称:', yFromTop(664)),
    editBox('nameEdt', {
      at: [70, yFromTop(664)],
      size: [468, 60],
      placeholder: '请输入联盟名称',
      props: { maxLength: 8 },
    }),
    iconButton('random_name_btn', 'shuzhi/dice', { at: [270, yFromTop(664)], size: [52, 52] }),
    fieldCaption('declaration', '联盟宣言:', yFromTop(724)),
    editBox('declarationEdt', { at: [70, yFromTop(752)], size: [468, 100], props: { multiline: true } }),
    row('price', { at: [0, yFromTop(840)], gap: 8 }, [
      label('price_caption', '创建消耗:', { style: { size: 25, color: TEXT_COLORS.soft } }),
      sprite('costIconImg', '', { size: [48, 48] }),
      label('costLb', '', { style: { size: 32 } }),
    ]),
    button('createBtn', '创建', { at: [0, yFromTop(934)], size: [380, 110] }),
  ]),
);

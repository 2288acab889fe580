/*
 * Builds the sign-in page where a porter carries a pile with one bundle for each day. The list is
 * anchored at its bottom edge and shares x -160 with the porter, so the pile grows upwards above
 * him.
 */
import {
  commonButton,
  frame,
  greyable,
  hidden,
  itemCell,
  label,
  layout,
  list,
  node,
  pinned,
  renderedBy,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

const ui = (name: string): string => `activity/ui/333/${name}`;

/**
 * The height of 62 decides how tall the pile gets: seven rows with six gaps of 1 take 440, from y
 * -100 up to 340 on a stage that ends at 415. The check mark and the belt start hidden.
 */
const dayRow = renderedBy(
  node('piece', { size: [240, 62] }, [
    sprite('img_bg', ui('bundle2')),
    itemCell('item', { at: [-62, 1], width: 54, props: { touchEnable: true } }),
    label('lb_day', '', { at: [28, 1], style: { size: 25, color: 0xffffff, outline: 4 } }),
    hidden(sprite('img_got', 'toggle/check_on', { at: [90, 2] })),
    hidden(sprite('img_chose', ui('belt'))),
  ]),
  'ActView333Component',
);

/** The pile stands on the recruit's paws and sways around them. */
export default layout(
  'activity/prefabs/views/ActView333',
  node('root', { size: [720, 830] }, [
    pinned(
      node('stage', { size: [720, 830] }, [
        sprite('img_viewBg', ui('ground')),
        sprite('porter', ui('porter'), { at: [-160, -206], scale: 1.12 }),
        node('gp_content', { at: [-160, -100] }, [
          list('list', { type: 'vertical', anchor: [0.5, 0], gap: 1, item: dayRow }),
        ]),
        sprite('img_title', '', { at: [160, 322], scale: 0.72 }),
        frame('hint', 'pill/cocoa', { at: [160, 232], size: [330, 50] }, [
          label('lb_hint', '每天多背一件，七天背满', { style: { size: 24, color: TEXT_COLORS.lightSoft } }),
        ]),
        greyable(commonButton('btn_get', '领取', { at: [176, -318], size: [260, 96] })),
      ]),
      { top: 0 },
    ),
  ]),
);

/*
 * Builds the page of ActView34, a poster that scales with the available height and a countdown
 * strip below. The view replaces the picture of item1 and writes lb_time, so the picture named
 * here is a starting value.
 */
import { label, layout, node, pinned, row, scaledWithHeight, sprite, TEXT_COLORS } from '#component/kit';
import { ui } from '../common/list/rowElements';

/**
 * The strip reaches from 36 to 90 above the bottom, which the poster's margin of 110 keeps free.
 */
export default layout(
  'activity/prefabs/views/ActView34',
  node('root', { size: [720, 830] }, [
    pinned(
      node('content', { size: [720, 690] }, [
        scaledWithHeight(
          node('poster', { size: [600, 600] }, [sprite('item1', ui('34/fright'), { angle: -1.5 })]),
          690,
          1.2,
        ),
      ]),
      { top: 24, bottom: 110 },
    ),
    pinned(
      row('timeNode', { background: 'pill/cocoa', size: [0, 54], padding: [28, 0], align: 'none' }, [
        label('time_caption', '活动开启倒计时:', { style: { size: 27, color: TEXT_COLORS.lightSoft } }),
        label('lb_time', '', { style: { size: 27, color: 0xc9f78a } }),
      ]),
      { bottom: 36 },
    ),
  ]),
);

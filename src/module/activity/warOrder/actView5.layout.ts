/*
 * Lays out the page of the stage pass. `passScreen` supplies the level list, column headers and
 * corner elements; this code adds the card with the number of passed stages, the purchase button
 * and a price tag that starts hidden.
 */
import { commonButton, label, layout, row, sprite } from '#component/kit';
import { passScreen, priceTag } from './passElements';

export default layout(
  'activity/prefabs/views/ActView5',
  passScreen({
    title: '通关战令',
    levelHeader: '达到关数',
    progress: [
      sprite('banner', 'activity/ui/5/ticket', { at: [-286, 3], scale: 0.9 }),
      row('passed', { at: [10, 0], gap: 4 }, [
        label('passed_caption', '当前通关:', { style: { size: 30 } }),
        label('lb_layerId', '', { style: { size: 38, color: 0xae351b } }),
        label('passed_unit', '关', { style: { size: 30 } }),
      ]),
    ],
    bottomNodes: [commonButton('btn_buy', '解锁豪华奖励', { at: [0, -4], size: [420, 100] }), priceTag('lb_oldPrice')],
  }),
);

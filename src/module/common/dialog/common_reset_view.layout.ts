/*
 * Lays out a window that explains a reset, lists rewards and offers two buttons, one with a price
 * and one without.
 */
import { button, buttonRow, columnWindow, costButton, layout, paragraph, rewardTray } from '#component/kit';

const CONTENT_WIDTH = 540;

/**
 * `confirmBtn` has to match the name of the button in the row below.
 */
export default layout(
  'resources/prefabs/view/common/common_reset_view',
  columnWindow({ title: '重置', width: 620, gap: 20, answers: ['btn_close', 'confirmBtn'] }, [
    paragraph('tip_lb', CONTENT_WIDTH, { style: { size: 26, horizontalAlign: 'center' } }),
    rewardTray('reward_list', { size: [CONTENT_WIDTH, 148], gap: 12 }),
    buttonRow([costButton('cost', '重置'), button('confirmBtn', '重置', { size: [260, 88] })]),
  ]),
);

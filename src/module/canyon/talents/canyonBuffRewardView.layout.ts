import {
  button,
  celebrationBackdrop,
  celebrationTitle,
  column,
  frame,
  layout,
  screen,
  scrollerList,
} from '#component/kit';
import { talentCell } from './talentElements';

export default layout(
  'canyon/prefabs/view/canyon_buff_reward_view',
  screen([
    celebrationBackdrop(300),
    celebrationTitle('ui_gongxihuode_1', 420),
    column('column', { at: [0, 300], anchor: [0.5, 1], gap: 28 }, [
      frame('band', 'scrim/band', { size: [720, 680] }, [
        scrollerList('buff_list', {
          size: [660, 656],
          type: 'grid',
          gap: [10, 10],
          padding: [8, 12],
          item: talentCell('talent'),
          fadesInto: 'band',
        }),
      ]),
      button('comfirm_btn', '确定', { size: [260, 100] }),
    ]),
  ]),
);

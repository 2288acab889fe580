import { button, everywhere, frame, label, pinned } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { scrollerList } from '#component/kit/lists';
import { layout, node, part } from '#engine/layout/kit';
import { inColumn } from '../../common/kit/column';
import { entityBrief } from '../../common/kit/entities';

const width = 540;

const contained = node('contained_reward', { size: [256, 154], parts: [part('ContainedReward')] }, [
  itemCell('contained', { at: [-66, 0], props: { touchEnable: true } }),
  label('lb_contained', '', { at: [62, 0], size: [124, 100], style: { horizontalAlign: 'left' } }),
]);

export default layout(
  'resources/prefabs/view/entites/detai/item_simple_detail_view',
  pinned(
    node('root', { size: [720, 1280] }, [
      inColumn(
        frame('gp_main', 'panel/sheet', { size: [width + 60, 400] }, [
          entityBrief('brief', { size: [width, 144] }),
          label('lb_desc', '', {
            size: [width - 16, 60],
            style: { overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 34 },
          }),
          inColumn(
            node('contents', { size: [width, 200] }, [
              label('lb_rule', '', { size: [width, 34], style: { size: 26 } }),
              inColumn(
                frame('contents_bg', 'panel/biscuit', { size: [width, 176] }, [
                  scrollerList('gp_reward', { size: [width - 20, 176], type: 'grid', gap: 4, item: contained }),
                ]),
              ),
            ]),
            8,
          ),
          button('btn_left', '确认'),
          button('quickAddResBtn', '数量+1000', { size: [152, 50], skin: 'brown' }),
        ]),
        16,
        30,
      ),
    ]),
    everywhere,
  ),
);

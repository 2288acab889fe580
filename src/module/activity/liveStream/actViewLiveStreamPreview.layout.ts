import { column, label, layout, list, scroller, sheet, TEXT_COLORS, window, withEdgeFades } from '#component/kit';
import { GROUP_WIDTH, prizeGroup } from '../../toyMaker/prizeGroup';

export default layout(
  'activity/prefabs/views/ActViewLiveStreamPreview',
  window({ title: '奖励预览', size: [680, 980] }, [
    label('hint', '以下奖励可以刷出', { at: [0, 404], style: { size: 25, color: TEXT_COLORS.soft } }),
    sheet({ at: [0, -26], size: [616, 810] }, [
      withEdgeFades(
        scroller(
          'prizes',
          { size: [GROUP_WIDTH + 12, 790] },
          column('prizes_content', { anchor: [0.5, 1], padding: [0, 10], size: [GROUP_WIDTH, 800] }, [
            list('groups', { type: 'vertical', gap: 12, item: prizeGroup }),
          ]),
        ),
        'biscuit',
      ),
    ]),
    label('close_hint', '点击空白区域关闭', {
      at: [0, -546],
      style: { size: 24, color: TEXT_COLORS.light, outline: 3 },
    }),
  ]),
);

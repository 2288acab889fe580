import {
  component,
  itemCell,
  label,
  layout,
  node,
  scrollerList,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

const treasureCell = withComponents(
  node('trophy', { size: [186, 190] }, [
    itemCell('base_item', { at: [0, 30], width: 108 }),
    label('lb_name', '', { at: [0, -44], size: [176, 32], style: { size: 22 } }),
    label('lb_count', '', { at: [0, -74], style: { size: 24, color: TEXT_COLORS.stress } }),
  ]),
  component('ActView340RewardPanelComponent'),
);

export default layout(
  'activity/prefabs/views/halloween/ActView340RewardPanel',
  window({ title: '已获得奖励', size: [648, 760] }, [
    scrollerList('list', { at: [0, -16], size: [580, 650], type: 'grid', item: treasureCell }),
  ]),
);

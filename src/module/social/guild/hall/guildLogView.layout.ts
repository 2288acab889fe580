import { frame, label, layout, node, renderedBy, scrollerList, sprite, TEXT_COLORS, window } from '#component/kit';
import { uiPath } from './hallElements';

const logRow = renderedBy(
  node('log_item', { size: [540, 46] }, [
    frame('bg_img', 'panel/biscuit', { size: [540, 42] }),
    label('content_lb', '', { at: [-256, 0], align: 'left', size: [512, 40] }),
  ]),
  'GuildLogItem',
);

/** Log of the guild's events, drawn as a notebook. */
export default layout(
  'guild/prefabs/view/guildLogView',
  window({ title: '备忘录', size: [660, 900], color: 'leather' }, [
    frame('page', 'panel/paper', { at: [0, -18], size: [588, 790] }, [
      label('subtitle', 'Memorandum', { at: [0, 350], style: { size: 26, color: TEXT_COLORS.soft } }),
      scrollerList('log_list', {
        at: [0, -26],
        size: [560, 700],
        gap: 2,
        item: logRow,
        empty: '还没有人留下爪印',
        hasSleepingPup: true,
      }),
    ]),
    sprite('binding', uiPath('binding'), { at: [0, 376] }),
  ]),
);

import {
  bindComponent,
  bottomTabs,
  component,
  componentRef,
  cornerTitle,
  countdown,
  hidden,
  iconButton,
  label,
  layout,
  list,
  node,
  nodeRef,
  pinned,
  resourceColumn,
  screen,
  TEXT_COLORS,
} from '#component/kit';
import { backButton, emptyPockets, POCKET_GRID, POCKETS_AREA, pocket, refreshButton, shopScene } from './coatElements';

/** Margin around the pockets. Without this margin, goods that stick out of the upper pockets would be cut off. */
const MARGIN = 16;
const [width, height] = POCKETS_AREA.size.map((length) => length + 2 * MARGIN);

const page = bindComponent(
  node('page', { size: [width, height] }, [
    ...emptyPockets(),
    list('list_item', { size: [...POCKETS_AREA.size], type: 'grid', gap: [...POCKET_GRID.gap], item: pocket }),
  ]),
  'ShopPageItem',
  { list_item: 'ListView' },
);

/** Countdown in the place of the refresh button, for shops whose goods change by themselves. */
const renewalCountdown = countdown('lb_time', { at: [215, -458] });

export default layout(
  'shop/prefabs/view/ShopSkin',
  screen([
    ...shopScene([
      node(
        'pageScroller',
        {
          at: [...POCKETS_AREA.at],
          size: [width, height],
          components: [component('PageView', { content: nodeRef('pages') })],
        },
        [
          node('pages', {
            at: [-width / 2, height / 2],
            anchor: [0, 1],
            size: [width, height],
            components: [
              component('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center' }),
              component('ListView', { content: componentRef('Arrangement', 'pages'), item: nodeRef('page') }),
            ],
          }),
          hidden(page),
        ],
      ),
      hidden(iconButton('btn_last', 'btn/arrow', { at: [-316, -17] })),
      hidden(iconButton('btn_next', 'btn/arrow', { at: [316, -17], scale: [-1, 1] })),
      hidden(label('gp_empty', '暂无相关物品', { at: [0, -17], style: { size: 28, color: TEXT_COLORS.light } })),
    ]),
    refreshButton(),
    renewalCountdown,
    bottomTabs('list_otherShop', 224),
    cornerTitle('商店'),
    pinned(resourceColumn('resourceBar', { scale: 0.8 }), { top: 140, left: -14 }),
    backButton(),
  ]),
);

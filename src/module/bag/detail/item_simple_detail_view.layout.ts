/*
 * Builds the small detail panel with a single confirm button, which closes it.
 */
import { button, layout } from '#component/kit';
import { simpleDetailScreen } from './simpleDetailScreen';

export default layout(
  'resources/prefabs/view/entites/detai/item_simple_detail_view',
  simpleDetailScreen([button('btn_left', '确认')]),
);

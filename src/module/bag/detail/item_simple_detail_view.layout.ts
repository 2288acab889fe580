import { button, layout } from '#component/kit';
import { simpleDetail } from './simpleDetail';

export default layout(
  'resources/prefabs/view/entites/detai/item_simple_detail_view',
  simpleDetail([button('btn_left', '确认')]),
);

import { layout, stars } from '#component/kit';
import { successScreen } from '../../growth/growthElements';

export default layout(
  'hero/prefabs/heroUpStarSuccessView',
  successScreen('ui_shengxingchenggong_02', [], [stars('heroStarBig', { at: [0, -30], scale: 2.4 })]),
);

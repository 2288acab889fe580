import { costButton, layout, quantityChooser, resourceBar, rewardList, window } from '#component/kit';

export default layout(
  'activity/prefabs/views/Actview88UseView',
  window({ title: '使用', titleName: 'lb_title', size: [620, 560] }, [
    rewardList('gp_reward', { at: [0, 120] }),
    quantityChooser('mult_opt_group', { at: [0, -14], scale: 0.92 }),
    costButton('btn_buy', '使用', { at: [0, -160] }),
    resourceBar('resourceBar', { at: [0, -336] }),
  ]),
);

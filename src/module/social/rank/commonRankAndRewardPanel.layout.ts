import { component, layout, node, sprite, tab, tabBar, window } from '#component/kit';

export default layout(
  'rank/prefabs/view/commonRankAndRewardPanel',
  window({ title: '排行榜', titleName: 'titleLb', plateName: 'title_img', size: [680, 1088], closeName: 'closeBtn' }, [
    sprite('room', 'rank/ui/rank/room', { at: [0, 270] }),
    node('gp_content', { size: [636, 1040], components: [component('ViewStackComponent')] }),
    tabBar('tabs', { at: [0, -35], tab: tab(144) }),
  ]),
);

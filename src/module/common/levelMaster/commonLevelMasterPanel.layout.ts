import { frame, ink, label, sprite } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout, part, type Tree } from '#engine/layout/kit';

const width = 556;

const card = frame('level_master', 'panel/card', { size: [width, 104] }, [
  label('lb_level', '', { at: [70 - width / 2, 3], size: [100, 44], style: { size: 30 } }),
  label('lb_attr', '', {
    at: [134 - width / 2, 3],
    anchor: [0, 0.5],
    size: [300, 72],
    style: { horizontalAlign: 'left', color: ink.stress },
  }),
  sprite('img_lock', 'shuzhi/lock', { at: [216, 18], size: [40, 40] }),
  label('lb_lock', '', { at: [216, -26], size: [104, 28], style: { size: 20, color: ink.warning } }),
]);
const item: Tree = { ...card, parts: [part('CommonLevelMasterPanelItem'), ...card.parts!] };

export default layout(
  'resources/prefabs/view/common/commonLevelMasterPanel',
  window({ title: '强化大师', titleName: 'lb_title', closeName: 'back_btn', size: [640, 860] }, [
    label('lb_tip', '', { at: [0, 334], size: [width, 60] }),
    frame('paper', 'panel/biscuit', { at: [0, -50], size: [592, 690] }, [
      scrollerList('list_level', { size: [width + 16, 670], gap: 10, padding: [0, 6], item }),
    ]),
  ]),
);

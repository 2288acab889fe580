import { button, layout, window } from '#component/kit';
import { flagPagers, flagPreview } from './flagElements';
import { joinForm } from './joinFormElements';

const HEIGHT = 1084;
const down = (y: number): number => HEIGHT / 2 - y;

export default layout(
  'guild/prefabs/view/guildUpdateRecruitmentView',
  window({ title: '管理设置', size: [680, HEIGHT], color: 'leather' }, [
    flagPreview([0, down(244)]),
    ...flagPagers(down(548)),
    joinForm([0, down(640)]),
    button('confirmBtn', '修改', { at: [0, down(988)], size: [340, 100] }),
  ]),
);

/*
 * Lays out the settings window as a single page, from the flag preview down to the confirm button.
 */
import { button, layout, window } from '#component/kit';
import { flagPagers, flagPreview } from './flagElements';
import { joinForm } from './joinFormElements';

const WINDOW_HEIGHT = 1084;
/**
 * Positions count from the window's middle with y upwards: 244 pixels below the top edge is 542 -
 * 244 = 298.
 */
const yFromTop = (y: number): number => WINDOW_HEIGHT / 2 - y;

export default layout(
  'guild/prefabs/view/guildUpdateRecruitmentView',
  window({ title: '管理设置', size: [680, WINDOW_HEIGHT], color: 'leather' }, [
    flagPreview([0, yFromTop(244)]),
    ...flagPagers(yFromTop(548)),
    joinForm([0, yFromTop(640)]),
    button('confirmBtn', '修改', { at: [0, yFromTop(988)], size: [340, 100] }),
  ]),
);

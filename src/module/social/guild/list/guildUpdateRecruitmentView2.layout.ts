/*
 * Puts the join form and a notice button into the tabbed flag window, whose confirm button can be
 * greyed out.
 */
import { button, greyable, layout } from '#component/kit';
import { flagTabsWindow } from './flagTabs';
import { joinForm } from './joinFormElements';

export default layout(
  'guild/prefabs/view/guildUpdateRecruitmentView2',
  flagTabsWindow(
    '管理设置',
    [joinForm([0, 172]), button('noticeBtn', '修改公告', { at: [0, -138], size: [220, 64], skin: 'blue' })],
    greyable(button('confirmBtn', '修改', { size: [340, 100] })),
  ),
);

/*
 * Lists the players who can be asked for help, with tabs above the list and the number of
 * remaining requests below it.
 */
import { label, layout, renderedBy, row, sprite, TEXT_COLORS, tab, tabBar } from '#component/kit';
import { uiPath } from '../petElements';
import { petRow, playersWindow } from './petRowElements';

/**
 * Without below, the row shows the default strength, stage and presence labels.
 */
const playerRow = renderedBy(petRow({ action: ['askHelpBtn', '求救', 'purple'] }), 'FriendPetAskHelpPanelItem', {
  playerHeadNode: 'showCard',
  askHelpBtn: 'askHelp',
});

export default layout(
  'friendPet/prefabs/friendPetAskHelpPanel',
  playersWindow({
    title: '求救',
    item: playerRow,
    tabs: tabBar('tabbar', { tab: tab(210) }),
    bar: row('times', { gap: 6 }, [
      sprite('sos', uiPath('auto/mengchong_btn_qiujiu')),
      label('helpTips', '剩余求救：', { style: { size: 26, color: TEXT_COLORS.soft } }),
      label('helpTime', '', { style: { size: 32 } }),
    ]),
  }),
);

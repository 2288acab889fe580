import { commonButton, layout, renderedBy } from '#component/kit';
import { PLAYER_INFO_LABELS, petRow, playersWindow } from './petRowElements';

const [strength, stage, presence] = PLAYER_INFO_LABELS;

/** Row with a player. The time since the last login stands beside the name, where there is enough space. */
const playerRow = renderedBy(
  petRow({ action: ['btn_conquer', '征服', 'green'], beside: [presence], below: [strength, stage] }),
  'FriendPetFetchPanelItem',
  { playerHeadNode: 'showCard', btn_conquer: 'conquer' },
);

export default layout(
  'friend/prefabs/friendPetFetchPanel',
  playersWindow({ title: '征服萌宠', item: playerRow, bar: commonButton('btn_refresh', '刷新', { size: [260, 80] }) }),
);

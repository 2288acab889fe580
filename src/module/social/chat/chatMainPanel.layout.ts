import {
  button,
  component,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  node,
  pinned,
  playerHead,
  redDot,
  renderedBy,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  title,
} from '#component/kit';
import { chatInputBar, listeningCat, messageListOnWall, withChatList } from './chatElements';
import { uiPath } from './chatRows';

/** Heights of the roof at the top and of the input bar at the bottom. */
const [ROOF_HEIGHT, INPUT_BAR_HEIGHT] = [216, 118];

const partnerHead = node('partner', { size: [96, 96], components: [component('GameButton')] }, [
  sprite('img_chosen', 'item_frame/chosen', { size: [84, 84] }),
  playerHead('player', { scale: 0.84, props: { clickHead: false } }),
  redDot('img_unread', { at: [36, 34] }),
]);

/** The row of players for private chats. */
const partnerList = hidden(
  pinned(
    frame('gp_private', uiPath('ledge'), { size: [720, 158] }, [
      scrollerList('list_privateTalkHeads', {
        at: [0, 25],
        size: [700, 104],
        type: 'horizontal',
        gap: 6,
        padding: [8, 0],
        item: renderedBy(partnerHead, 'ChatPartnerItem'),
      }),
      label('lb_curPrivatePeople', '', {
        at: [-340, -52],
        align: 'left',
        size: [500, 34],
        style: { color: TEXT_COLORS.lightSoft },
      }),
      button('btn_removePrivate', '删除对话', { at: [270, -50], size: [150, 50], skin: 'brown' }),
    ]),
    { top: ROOF_HEIGHT - 2 },
  ),
);

export default layout(
  'chat/chatMainPanel',
  withChatList(
    screen([
      pinned(messageListOnWall('sl_msg', [720, 1280 - ROOF_HEIGHT - INPUT_BAR_HEIGHT]), {
        top: ROOF_HEIGHT - 2,
        bottom: INPUT_BAR_HEIGHT - 2,
      }),
      partnerList,
      pinned(
        node('top', { size: [720, ROOF_HEIGHT] }, [
          // The picture is higher than this area, and its upper part is only visible behind a notch.
          pinned(sprite('sky', uiPath('street')), { bottom: 0 }),
          title('聊天', [-210, 6]),
          tabBar('tabBar', { at: [130, -64], tab: tab(128) }),
          iconButton('btn_close', 'btn/close', { at: [308, 64] }),
        ]),
        { top: 0 },
      ),
      listeningCat('sl_msg'),
      chatInputBar(),
    ]),
  ),
);

/*
 * Builds the compact chat as a panel pinned to the bottom edge of the screen, with a message list
 * between a header with tabs and an input bar.
 */
import { iconButton, layout, node, pinned, screen, sprite, tab, tabBar, title } from '#component/kit';
import { chatInputBar, messageListOnWall, withChatList } from './chatElements';
import { uiPath } from './chatRows';

/**
 * The message list gets what the two bars leave, 900 - 72 - 118 = 710. Its insets are 2 less than
 * the heights of the bars, so that it reaches slightly beneath both and no gap shows.
 */
const CHAT_HEIGHT = 900;
const [HEADER_HEIGHT, INPUT_BAR_HEIGHT] = [72, 118];

/** Layout of the compact chat. The upper part of the screen stays free, so that the current screen remains visible. */
export default layout(
  'chat/prefabs/view/ChatView',
  withChatList(
    screen([
      pinned(
        node('house', { size: [720, CHAT_HEIGHT] }, [
          pinned(messageListOnWall('chat_list', [720, CHAT_HEIGHT - HEADER_HEIGHT - INPUT_BAR_HEIGHT], true), {
            top: HEADER_HEIGHT - 2,
            bottom: INPUT_BAR_HEIGHT - 2,
          }),
          pinned(sprite('roof', uiPath('roof')), { top: 0 }),
          pinned(
            node('top', { size: [720, HEADER_HEIGHT] }, [
              title('聊天', [-210, 6]),
              tabBar('tabbar', { at: [110, 8], tab: tab(128) }),
              iconButton('close_btn', 'btn/close', { at: [308, 20] }),
            ]),
            { top: 0 },
          ),
          chatInputBar('请点击输入信息内容', { SendCDTime: 5 }),
        ]),
        { bottom: 0 },
      ),
    ]),
  ),
);

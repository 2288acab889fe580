import { iconButton, layout, node, pinned, screen, sprite, tab, tabBar, title } from '#component/kit';
import { chatInputBar, talk, withChatList } from './chatElements';
import { ui } from './chatRows';

const HEIGHT = 900;
const [HEAD, FOOT] = [72, 118];

/** The layout leaves the upper part of the screen free, so that the current screen stays visible. */
export default layout(
  'chat/prefabs/view/ChatView',
  withChatList(
    screen([
      pinned(
        node('house', { size: [720, HEIGHT] }, [
          pinned(talk('chat_list', [720, HEIGHT - HEAD - FOOT], true), { top: HEAD - 2, bottom: FOOT - 2 }),
          pinned(sprite('roof', ui('roof')), { top: 0 }),
          pinned(
            node('top', { size: [720, HEAD] }, [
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

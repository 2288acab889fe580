import {
  bindComponent,
  button,
  component,
  componentRef,
  editBox,
  FILL_PARENT,
  frame,
  hidden,
  iconButton,
  label,
  listSheet,
  mixedList,
  type NodeSpec,
  node,
  type Props,
  pinned,
  renderedBy,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';

import { chatRows, uiPath } from './chatRows';

/** Height of the tiled wall. It scrolls with the chat, so it must be higher than any screen plus one tile. */
const WALL_HEIGHT = 5 * 540;

/** A message list in front of a house wall. */
export const messageListOnWall = (
  listName: string,
  size: [width: number, height: number],
  isCompact = false,
): NodeSpec => {
  const list = mixedList(listName, { size, gap: 18, padding: [0, 50], kinds: chatRows(size[0], isCompact) });
  return bindComponent(
    node('talk', { size }, [
      pinned(
        node('wall_room', { size, components: [component('Mask')] }, [
          pinned(sprite('wall', uiPath('wall'), { size: [720, WALL_HEIGHT], anchor: [0.5, 1] }, { type: 'tiled' }), {
            top: 0,
          }),
        ]),
        FILL_PARENT,
      ),
      pinned(list, { top: 0, bottom: 0 }),
      hidden(
        pinned(label('refresh_tip_lb', '下拉刷新', { style: { size: 22, color: TEXT_COLORS.lightSoft } }), { top: 12 }),
      ),
      hidden(pinned(button('new_msg_tip', '新消息通知', { size: [190, 50], skin: 'blue' }), { bottom: 14 })),
    ]),
    'ChatMessageList',
    { wall: 'Node', refresh_tip_lb: 'Node', new_msg_tip: 'GameButton' },
    { list: componentRef('MixedListComponent', listName), hasTimes: !isCompact },
  );
};

const emoji = node('emoji', { size: [76, 76], components: [component('GameButton')] }, [sprite('emoji_icon', '')]);

/** Input bar with emoji picker, drawn as the player's windowsill. It is pinned to the bottom edge of its parent. */
export const chatInputBar = (placeholder = '请输入内容', props: Props<ComponentTypes['ChatInput']> = {}): NodeSpec => {
  const emojiPicker = node(
    'img_emoji_bg',
    { at: [0, 620], size: [720, 1280], components: [component('GameButton', { Scale: false })] },
    [
      listSheet('sl_emoji', {
        at: [0, -340],
        size: [704, 420],
        background: 'sheet',
        type: 'grid',
        hasSleepingPup: false,
        gap: 8,
        padding: [12, 8],
        item: renderedBy(emoji, 'ChatEmojiItem'),
      }),
    ],
  );
  return pinned(
    bindComponent(
      node('typing', { size: [720, 118] }, [
        hidden(emojiPicker),
        frame('own_sill', uiPath('own_sill'), { at: [0, -40], size: [720, 198] }),
        iconButton('btn_emoji', uiPath('laughing_dog'), { at: [-302, 0] }),
        editBox('editBox_input', {
          at: [-40, 0],
          size: [420, 76],
          placeholder,
          props: { staysOpen: true },
        }),
        button('btn_send', '发送', { at: [264, 0], size: [158, 84] }),
      ]),
      'ChatInput',
      {
        editBox_input: 'EditBox',
        btn_send: 'GameButton',
        btn_emoji: 'GameButton',
        img_emoji_bg: 'GameButton',
        sl_emoji: 'ScrollerListComponent',
      },
      props,
    ),
    { bottom: 0, isInSafeArea: true },
  );
};

/** The listening cat above the input bar. It hides when messages of the list `listName` reach it. */
export const listeningCat = (listName: string): NodeSpec => {
  const catNode = node('cat', { size: [150, 190], components: [component('GameButton')] }, [
    sprite('shelf', uiPath('shelf'), { at: [4, -76] }),
    sprite('listener', uiPath('cat'), { at: [-4, 14] }),
  ]);
  const props = { list: componentRef('MixedListComponent', listName), button: componentRef('GameButton', 'cat') };
  const corner = node('cat_corner', { size: [150, 190] }, [withComponents(catNode, component('ListeningCat', props))]);
  return pinned(corner, { bottom: 160, right: -8, isInSafeArea: true });
};

/** Connects the message list and the input bar of a layout, so that both use the same channel. */
export const withChatList = (nodeSpec: NodeSpec): NodeSpec =>
  withComponents(
    nodeSpec,
    component('ChatListComponent', {
      column: componentRef('ChatMessageList', 'talk'),
      input: componentRef('ChatInput', 'typing'),
    }),
  );

/*
 * Builds the chat strip with a channel badge, a short message list and a line with a notice. The
 * touch area comes last and has the full size of the strip, 720 by 150, so that a tap on any part
 * of it counts.
 */
import {
  component,
  frame,
  label,
  layout,
  mixedList,
  node,
  pinnedToScreen,
  renderedBy,
  richText,
  TEXT_COLORS,
} from '#component/kit';
import { uiPath } from './chatRows';

/**
 * The row starts with the height of one line and grows with its text. Its anchor is at the top
 * edge, so it grows downwards and the first line stays in place. The list is 72 high and thus
 * shows two such lines.
 */
const messageRow = renderedBy(
  node(
    'chat_mini_info_item',
    {
      size: [580, 36],
      anchor: [0.5, 1],
      components: [component('Arrangement', { type: 'vertical', resizeMode: 'container' })],
    },
    [richText('content_lb', 580, { style: { fontSize: 23, lineHeight: 36, color: TEXT_COLORS.light } })],
  ),
  'GuildMiniChatItemComp',
);

/** Chat strip along the bottom edge of the guild hall. */
export default layout(
  'chat/prefabs/view/guildChatView',
  pinnedToScreen(
    frame('guildChatView', uiPath('own_sill'), { size: [720, 150] }, [
      frame('channel', 'pill/blue', { at: [-310, 24], size: [76, 60] }, [
        label('lb_channel', '联盟', { style: { size: 25, color: 0xffffff, outline: 3 } }),
      ]),
      frame('talk_ground', 'pill/cocoa', { at: [36, 22], size: [600, 84] }),
      mixedList('chat_mini_list', {
        at: [36, 22],
        size: [584, 72],
        kinds: [messageRow],
        props: { hasWholeRows: true },
        empty: '还没人说话，来打个招呼吧',
      }),
      frame('notice', 'pill/faint', { at: [0, -44], size: [690, 40] }, [
        label('lb_notice', '倡导绿色正能量聊天，严禁发送任何违规行为~~', {
          at: [-325, 0],
          align: 'left',
          size: [650, 34],
          style: { size: 21, color: TEXT_COLORS.lightSoft },
        }),
      ]),
      node('touchArea', { size: [720, 150], components: [component('GameButton', { Scale: false })] }),
    ]),
    { bottom: 0 },
  ),
);

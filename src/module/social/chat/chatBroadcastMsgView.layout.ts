import { component, frame, layout, node, pinned, richText, sprite, TEXT_COLORS } from '#component/kit';

/** Positioned below the signs of the home screen, between its buttons. */
export default layout(
  'chat/prefabs/view/chat_broadcast_msg_view',
  pinned(
    frame('chat_broadcast_msg_view', 'panel/tip', { size: [476, 46] }, [
      sprite('loudspeaker', 'shuzhi/skill/bark', { at: [-214, 0], size: [36, 36] }),
      node('broadcast_msg', { at: [18, 0], size: [420, 44], components: [component('Mask')] }, [
        richText('rich_txt', 0, {
          anchor: [0, 0.5],
          style: { fontSize: 22, lineHeight: 30, color: TEXT_COLORS.light },
        }),
      ]),
    ]),
    { top: 226, isInSafeArea: true },
  ),
);

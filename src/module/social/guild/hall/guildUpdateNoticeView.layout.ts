import { button, editBox, layout, sprite, window } from '#component/kit';

export default layout(
  'guild/prefabs/view/guildUpdateNoticeView',
  window({ title: '修改公告', size: [600, 620], color: 'leather' }, [
    sprite('writer', 'pup/writer', { at: [0, 158] }),
    editBox('noticeEdt', {
      at: [0, 0],
      size: [500, 220],
      placeholder: '这个盟主很懒什么都没留下。',
      props: { multiline: true },
    }),
    button('confirmBtn', '修改', { at: [0, -196], size: [260, 92] }),
  ]),
);

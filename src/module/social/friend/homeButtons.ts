/*
 * Describes the home screen button that opens the friends window, including its red dot and the
 * module that unlocks it.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';

export default {
  FRIEND: {
    icon: 'hangup/ui/common_icon_haoyou',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '好友',
    noticeType: NoticeType.Friend,
    unlockModule: Module.Friend,
    ...viewButton('FriendView'),
  },
} satisfies HomeButtons;

import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, toView } from '../../common/HomeButton';

/** No group holds it: the window of the friends leads there. */
export default {
  FriendPet: {
    icon: 'hangup/ui/common_icon_mengchong',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '萌宠',
    noticeType: NoticeType.FriendPet,
    unlockModule: Module.FriendPet,
    ...toView('FriendPetMainPanel'),
  },
} satisfies HomeButtons;

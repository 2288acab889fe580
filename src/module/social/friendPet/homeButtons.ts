import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';

/**
 * Home button of the pet game. It has no `group`, so the home screen doesn't show it. Players open the pet game from
 * the friends window.
 */
export default {
  FriendPet: {
    icon: 'hangup/ui/common_icon_mengchong',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '萌宠',
    noticeType: NoticeType.FriendPet,
    unlockModule: Module.FriendPet,
    ...viewButton('FriendPetMainPanel'),
  },
} satisfies HomeButtons;

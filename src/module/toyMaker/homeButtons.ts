/*
 * Declares the button at the lower left of the home screen that opens the claw machines, with its
 * notice and the module that unlocks it.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../common/HomeButton';

export default {
  ToyMaker: {
    icon: 'hangup/ui/common_icon_wanju',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '玩具机',
    noticeType: NoticeType.LivingRoomMenu,
    unlockModule: Module.ToyMaker,
    ...viewButton('ToyMakerView'),
  },
} satisfies HomeButtons;

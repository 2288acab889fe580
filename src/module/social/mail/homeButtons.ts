/*
 * Declares the mail button at the bottom left of the home screen. It depends on the mail module
 * being unlocked and opens `MailMainPanel`.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';

export default {
  MAIL: {
    icon: 'hangup/ui/common_icon_youjian',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '邮件',
    noticeType: NoticeType.MailMain,
    unlockModule: Module.Mail,
    ...viewButton('MailMainPanel'),
  },
} satisfies HomeButtons;

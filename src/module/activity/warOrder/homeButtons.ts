/*
 * Describes the button of the stage pass: its icon, countdown, notice type and the check whether
 * it is open.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { activityButtonProps, isOpen, timeLeft } from '../activities';

const { HangUpSystemWarOrder } = EActivityType_Activity_Enum;

/**
 * The shared activity properties are spread last, so they win over an entry above with the same
 * key.
 */
export default {
  Activity5: {
    icon: 'hangup/ui/common_icon_tgzl',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    noticeType: NoticeType.Act5_Entrance,
    isOpenFunc: isOpen(HangUpSystemWarOrder),
    timerFunc: timeLeft(HangUpSystemWarOrder),
    ...activityButtonProps(HangUpSystemWarOrder),
  },
} satisfies HomeButtons;

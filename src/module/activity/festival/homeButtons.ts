import { NoticeType } from '#core/notice/NoticeType';
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';
import { activityGroupButtonProps, isOpen, timeLeft } from '../activities';

const { CutDownTrees, HitWatermelon } = EActivityType_Activity_Enum;
const { NATIONALDAY } = ACTIVITY_ENTRANCE;

export default {
  ActivityMidAutumn: {
    icon: 'hangup/ui/common_icon_zqjj',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '中秋佳节',
    noticeType: NoticeType.ACT_MIDAUTUMN_ENTRANCE,
    unlockModule: Module.Activity,
    isOpenFunc: isOpen(CutDownTrees),
    timerFunc: timeLeft(CutDownTrees),
    ...viewButton('ActMidAutumnEntrance'),
  },
  NationalDayActivity: {
    icon: 'hangup/ui/common_icon_hqsyy',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '双11狂欢',
    noticeType: NoticeType.ACTIVITY_ERANCE[NATIONALDAY],
    timerFunc: timeLeft(HitWatermelon),
    ...activityGroupButtonProps(NATIONALDAY),
  },
} satisfies HomeButtons;

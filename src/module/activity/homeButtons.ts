import { NoticeType } from '#core/notice/NoticeType';
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { BUTTON_TYPE, type HomeButtons } from '../common/HomeButton';
import { activityGroupButtonProps } from './activities';

const { FIX, CYCLE } = ACTIVITY_ENTRANCE;

export default {
  CYCLE_ACTIVITY: {
    icon: 'hangup/ui/common_icon_xshd',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    noticeType: NoticeType.Limit_Activities,
    ...activityGroupButtonProps(CYCLE),
  },
  FIX_ACTIVITY: {
    icon: 'hangup/ui/common_icon_thhd',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    noticeType: NoticeType.ACTIVITY_ERANCE[FIX],
    ...activityGroupButtonProps(FIX),
  },
} satisfies HomeButtons;

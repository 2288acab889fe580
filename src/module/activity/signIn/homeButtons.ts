import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { activityButtonProps, isOpenWith } from '../activities';
import { listOf } from '../activityData';

const { SevenLoginDay } = EActivityType_Activity_Enum;

/** Whether the player can still claim a day of the week, now or later. */
const hasUnclaimedDay = isOpenWith(SevenLoginDay, ({ tasks }, { config }) => {
  const unclaimed = listOf(tasks).filter(({ targeted }) => !targeted);
  return listOf(config?.[1]).some(([day]) => unclaimed.some(({ code }) => Number(code) === Number(day)));
});

export default {
  Activity12: {
    icon: 'hangup/ui/common_icon_qrqd',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    noticeType: NoticeType.makeActivityType(SevenLoginDay),
    isOpenFunc: hasUnclaimedDay,
    ...activityButtonProps(SevenLoginDay),
  },
} satisfies HomeButtons;

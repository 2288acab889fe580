import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { isOpen, timeLeft, toActivity } from '../activities';
import * as offers from './offers';

const { ICON_WITH_TIME } = BUTTON_TYPE;

export default {
  ACTIVITY_USER_NAME_RECHARGE: {
    icon: 'hangup/ui/common_icon_zgfw',
    buttonType: ICON_WITH_TIME,
    label: '尊享活动',
    noticeType: NoticeType.makeActivityType(Activity.UserNameRecharge),
    isOpenFunc: offers.hasNamedRecharge,
    ...toActivity(Activity.UserNameRecharge),
  },
  FIRST_RECHARGE: {
    icon: 'hangup/ui/common_icon_sccz',
    buttonType: ICON_WITH_TIME,
    noticeType: NoticeType.makeActivityType(Activity.FirstRecharge),
    isOpenFunc: offers.hasFirstRecharge,
    ...toActivity(Activity.FirstRecharge, { activityCode: Activity.FirstRecharge }),
  },
  Activity2: {
    icon: 'hangup/ui/common_icon_sccz',
    buttonType: ICON_WITH_TIME,
    label: '首充特惠',
    isOpenFunc: offers.hasCareerGift,
    ...toActivity(Activity.CareerGift),
  },
  Activity345: {
    icon: 'hangup/ui/common_icon_scrk',
    buttonType: ICON_WITH_TIME,
    label: '首次充值',
    noticeType: NoticeType.makeActivityType(Activity.Newfirstrecharge),
    isOpenFunc: offers.hasNewFirstRecharge,
    ...toActivity(Activity.Newfirstrecharge),
  },
  Activity334: {
    icon: 'hangup/ui/common_icon_xslh',
    buttonType: ICON_WITH_TIME,
    isOpenFunc: offers.hasPassGift,
    timerFunc: timeLeft(Activity.PassGift),
    ...toActivity(Activity.PassGift),
  },
  Activity32: {
    icon: 'hangup/ui/common_icon_xylb',
    buttonType: ICON_WITH_TIME,
    label: '幸运礼包',
    isOpenFunc: isOpen(Activity.NoRechargeGift),
    timerFunc: offers.luckyGiftTime,
    ...toActivity(Activity.NoRechargeGift),
  },
  Activity341: {
    icon: 'hangup/ui/common_icon_mrth',
    buttonType: ICON_WITH_TIME,
    label: '每日特惠',
    unlockModule: Module.Activity,
    isOpenFunc: offers.hasSmallGift,
    timerFunc: timeLeft(Activity.SmallGift),
    ...toActivity(Activity.SmallGift),
  },
} satisfies HomeButtons;

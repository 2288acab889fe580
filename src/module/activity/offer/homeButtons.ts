import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { PackCode } from '#rules/activities/packs';
import { BUTTON_TYPE, type HomeButton, type HomeButtons } from '../../common/HomeButton';
import { activityButtonProps, timeLeft } from '../activities';
import * as offers from './offers';

const { ICON_WITH_TIME } = BUTTON_TYPE;

/** Home button of a gift that is available for a limited time. */
const giftButton = (code: PackCode, icon: string, label?: string): HomeButton => ({
  icon: `hangup/ui/common_icon_${icon}`,
  buttonType: ICON_WITH_TIME,
  label,
  isOpenFunc: offers.hasGift(code),
  // Shows the remaining time, except for the gift after the first recharge, which has no time limit.
  ...(code !== Activity.CareerGift && { timerFunc: timeLeft(code) }),
  ...activityButtonProps(code),
});

export default {
  ACTIVITY_USER_NAME_RECHARGE: {
    icon: 'hangup/ui/common_icon_zgfw',
    buttonType: ICON_WITH_TIME,
    label: '尊享活动',
    noticeType: NoticeType.makeActivityType(Activity.UserNameRecharge),
    isOpenFunc: offers.hasNamedRecharge,
    ...activityButtonProps(Activity.UserNameRecharge),
  },
  FIRST_RECHARGE: {
    icon: 'hangup/ui/common_icon_sccz',
    buttonType: ICON_WITH_TIME,
    label: '累充好礼',
    noticeType: NoticeType.makeActivityType(Activity.FirstRecharge),
    isOpenFunc: offers.hasFirstRecharge,
    ...activityButtonProps(Activity.FirstRecharge, { activityCode: Activity.FirstRecharge }),
  },
  Activity345: {
    icon: 'hangup/ui/common_icon_scrk',
    buttonType: ICON_WITH_TIME,
    label: '首次充值',
    noticeType: NoticeType.makeActivityType(Activity.Newfirstrecharge),
    isOpenFunc: offers.hasNewFirstRecharge,
    ...activityButtonProps(Activity.Newfirstrecharge),
  },
  Activity341: {
    icon: 'hangup/ui/common_icon_mrth',
    buttonType: ICON_WITH_TIME,
    label: '每日特惠',
    unlockModule: Module.Activity,
    isOpenFunc: offers.hasSmallGift,
    timerFunc: timeLeft(Activity.SmallGift),
    ...activityButtonProps(Activity.SmallGift),
  },
  Activity2: { ...giftButton(Activity.CareerGift, 'scth', '首充特惠'), isOpenFunc: offers.hasCareerGift },
  Activity334: giftButton(Activity.PassGift, 'xslh'),
  Activity32: giftButton(Activity.NoRechargeGift, 'xylb', '幸运礼包'),
  Activity16: giftButton(Activity.NewRole, 'cjlb', '冲级礼包'),
  Activity1016: giftButton(Activity.NewRole1016, 'sylh', '赏月礼盒'),
  Activity90: giftButton(Activity.TriggerGifts, 'sxlb', '升星礼包'),
} satisfies HomeButtons;

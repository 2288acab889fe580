import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { BUTTON_TYPE, type HomeButtons, toView } from '../../common/HomeButton';

const isOn = (type: PerformType) => () => Boolean(SDKMgr.Ins.getPerformConfig(type, false));

export default {
  CommunityWelfare: {
    icon: 'hangup/ui/common_icon_sqfl',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '社区福利',
    noticeType: NoticeType.COMMUNITY_WELFARE_ENTRANCE,
    isOpenFunc: isOn(PerformType.CommunityWelfareEntrance),
    ...toView('CommunityWelfareEntrance'),
  },
  LiveSteam: {
    icon: 'hangup/ui/sq_icon_zhibo',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '直播福利',
    noticeType: NoticeType.LIVE_STEAM_ENTRANCE,
    isOpenFunc: isOn(PerformType.LiveSteam),
    ...toView('GameLiveSteamEntrance'),
  },
} satisfies HomeButtons;

/*
 * Defines the two home screen buttons that open the community and the live streaming windows.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';
import { isSupportedByHost } from './isSupportedByHost';

export default {
  CommunityWelfare: {
    icon: 'hangup/ui/common_icon_sqfl',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '社区福利',
    noticeType: NoticeType.COMMUNITY_WELFARE_ENTRANCE,
    // Asks only for the host's switch, not whether the activity is running, so the button can stay
    // after the activity has ended.
    isOpenFunc: () => isSupportedByHost(Code.GameCommunityTask),
    ...viewButton('CommunityWelfareEntrance'),
  },
  LiveSteam: {
    icon: 'hangup/ui/sq_icon_zhibo',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '直播福利',
    noticeType: NoticeType.LIVE_STEAM_ENTRANCE,
    // Uses the switch for live streaming, which is independent of the one for the community.
    isOpenFunc: () => isSupportedByHost(Code.LiveTask),
    ...viewButton('GameLiveSteamEntrance'),
  },
} satisfies HomeButtons;

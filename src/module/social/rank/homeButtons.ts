import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../../common/HomeButton';

export default {
  RANK: {
    icon: 'hangup/ui/common_icon_paihang',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '排行榜',
    unlockModule: Module.Ranking,
    ...viewButton('CommonRankAndRewardPanel', { configName: 'GuajiRankView' }),
  },
} satisfies HomeButtons;

import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';

export default {
  /** Button that a host of the game requires. A tap on it does nothing. */
  MinGame: {
    icon: 'hangup/ui/common_icon_xkzt',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '虚空之塔',
    isOpenFunc: () => SDKMgr.Ins.isSwitchOn(PerformType.MinGame),
    clickFunc: () => {},
  },
} satisfies HomeButtons;

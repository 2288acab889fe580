import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';

export default {
  /** A picture that a host asks for; it leads nowhere. */
  MinGame: {
    icon: 'hangup/ui/common_icon_xkzt',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    label: '虚空之塔',
    isOpenFunc: () => SDKMgr.Ins.isOn(PerformType.MinGame),
    clickFunc: () => {},
  },
} satisfies HomeButtons;

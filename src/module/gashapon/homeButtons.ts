import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons } from '../common/HomeButton';

export default {
  Gacha: {
    icon: 'hangup/ui/common_icon_zhaomu',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '招募',
    noticeType: NoticeType.gashapon,
    unlockModule: Module.HeroGaCha,
    isOpenFunc: () => !SDKMgr.Ins.isModuleBlock(Module.HeroGaCha),
    target: Module.HeroGaCha,
    clickFunc: () => void JumpMgr.Ins.jumpTo(Module.HeroGaCha),
  },
} satisfies HomeButtons;

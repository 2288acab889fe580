import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons, viewButton } from '../common/HomeButton';

export default {
  TASK: {
    icon: 'hangup/ui/common_icon_renwu',
    buttonType: BUTTON_TYPE.ICON,
    label: '任务',
    noticeType: NoticeType.Task_Main,
    unlockModule: Module.Task,
    isOpenFunc: () => !SDKMgr.Ins.isModuleBlock(Module.Task),
    ...viewButton('TaskView'),
  },
} satisfies HomeButtons;

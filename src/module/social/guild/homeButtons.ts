/*
 * Describes the home screen's guild button as plain data with two callbacks. GuildModule and
 * JumpMgr are asked only when a callback runs, not when this object is created.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { GuildModule } from './GuildModule';

export default {
  Guild: {
    icon: 'hangup/ui/common_icon_gonghui',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '联盟',
    noticeType: NoticeType.GuildMain,
    unlockModule: Module.Guild,
    isOpenFunc: () => JumpMgr.Ins.hasTarget(GuildModule.Ins.mainView),
    clickFunc: () => GuildModule.Ins.openGuild(),
  },
} satisfies HomeButtons;

import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { GuildModule } from './GuildModule';

/** Who has no guild yet chooses one. */
const guildView = () => (GuildModule.Ins.isJoinGuild() ? 'GuildMainView' : 'GuildApplicationView');

export default {
  Guild: {
    icon: 'hangup/ui/common_icon_gonghui',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '联盟',
    noticeType: NoticeType.GuildMain,
    unlockModule: Module.Guild,
    isOpenFunc: () => JumpMgr.Ins.hasTarget(guildView()),
    clickFunc: () => void UIMgr.Ins.openByName(guildView(), UILayerType.View),
  },
} satisfies HomeButtons;

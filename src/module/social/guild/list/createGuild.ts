import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { checkTypedText } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { BaseView } from '#core/view/BaseView';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildProxy } from '../GuildProxy';
import type { JoinSettings } from './JoinForm';

interface NewGuild extends Partial<JoinSettings> {
  readonly name: string;
  readonly notice: string;
  readonly icon: string;
  readonly avatar: string;
}

/** Price for founding a guild. The list is empty if founding a guild is free. */
export const getGuildCreationPrice = (): readonly EntityTriple[] => ConstLO.value('CreateGuildCosts') ?? [];

/**
 * Founds a guild. The server checks whether the name is free and the player can pay. Unless `newGuild` says otherwise,
 * the leader must approve each applicant.
 */
export function createGuild(view: BaseView, button: string, newGuild: NewGuild): void {
  const { requestLevel } = UnlockMgr.Ins.checkPass(Module.Guild).ext;
  const request = {
    requireInfo: { agreeAll: false, requireFightCap: 0, requireLevel: requestLevel },
    inviteContent: ConstLO.get('GuildDefaultInviteContent')?.constValue ?? '',
    ...newGuild,
  };
  const onCreated = () => PopMgr.Ins.show('创建成功');
  const send = () => GuildProxy.Ins.CreateGuildRequest(request, [onCreated], view.lockButton(button));
  checkTypedText(view, button, [newGuild.name, newGuild.notice, request.inviteContent].join('\n'), send);
}

import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildProto from '#proxy/GuildProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { paid } from '../../entity/paid';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

/** What a deed changes comes by pushes, before the answer. */
@ProxyRegister
@RefClass
export class GuildProxy extends proxy(GuildProto, {
  ...paid,
  standing: (standing) => GuildModule.Ins.setStanding(standing),
  detail: (detail) => GuildModule.Ins.setDetail(detail),
}) {
  static get Ins(): GuildProxy {
    return singleton(GuildProxy);
  }

  GetGuildListRResponse({ guilds }: GuildProto.GetGuildListR_Guild_S2C): void {
    GuildModule.Ins.setGuildList(guilds ?? []);
  }

  CreateGuildRResponse(): void {
    GuildModule.Ins.dispatchEvent(Event.CreateGuildRResponse);
  }

  /** A row of the list shows by itself what has become of an application, a link in a talk doesn't. */
  GuildOperationRResponse(_answer: GuildProto.GuildOperationR_Guild_S2C, [, , isLink]: Cache): void {
    if (isLink) PopMgr.Ins.show(GuildModule.Ins.isJoinGuild() ? '已加入联盟' : '已提交申请，请等待审核');
  }

  RecruitMembersRResponse(): void {
    PopMgr.Ins.show('已在世界频道发布招募');
  }

  AnswerApplicationRResponse({ isFull }: GuildProto.AnswerApplicationR_Guild_S2C): void {
    if (isFull) PopMgr.Ins.refuse('联盟人数已满');
  }

  GetMemberListRResponse({ members }: GuildProto.GetMemberListR_Guild_S2C): void {
    GuildModule.Ins.setMembers(members ?? []);
  }

  GuildDevoteRResponse({ clientReward }: GuildProto.GuildDevoteR_Guild_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  ModifyRequireRResponse(): void {
    GuildModule.Ins.dispatchEvent(Event.ModifyRequireRResponse);
  }

  GetGuildLogRResponse({ logs }: GuildProto.GetGuildLogR_Guild_S2C): void {
    GuildModule.Ins.setLogs(logs ?? []);
  }

  GuildMemberPPush({ member, leftId }: GuildProto.GuildMemberP_Guild_S2C): void {
    if (leftId) GuildModule.Ins.removeMemberByPlayerId(leftId);
    if (member) GuildModule.Ins.putMember(member);
  }

  GuildApplicantsPPush({ applicants }: GuildProto.GuildApplicantsP_Guild_S2C): void {
    GuildModule.Ins.setApplicants(applicants ?? []);
  }

  GuildLogPPush({ log }: GuildProto.GuildLogP_Guild_S2C): void {
    if (log) GuildModule.Ins.addLog(log);
  }
}

import { afterEach, beforeEach, expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { nextDay } from '#define/days';
import { EditBox } from '#engine/form/EditBox';
import { Label } from '#engine/text/Label';
import { EChatChannelType_Chat_Enum as Channel, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import * as GuildProto from '#proxy/GuildProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { progress } from '#sandbox/features/campaign/progress';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { ChatModule } from '../../chat/ChatModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

const { EGuildOperationType_Guild_Enum: Operation, EGuildPositionType_Guild_Enum: Position } = GuildProto;

const DIAMONDS = [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond] as const;

let play: FeatureHarness;
beforeEach(async () => {
  play = createFeatureHarness((player, other) => {
    for (const each of [player, other]) {
      progress(each).sectionId = 21;
      grant(each, [diamonds(1000)]);
    }
  });
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
const requireInfo = { agreeAll: true };
const guild = { ...flag, name: '骨头汤', notice: '汪', inviteContent: '来', requireInfo };

/** Puts the player into the other client's guild, or the other client into a guild that the player leads. */
async function meet(isLeader = false): Promise<void> {
  const { otherClient } = play;
  if (isLeader) GuildProxy.Ins.CreateGuildRequest(guild, []);
  else otherClient.ask(GuildProto.CreateGuild_Guild_C2S, guild);
  await play.waitUntilIdle();
  const { guilds } = otherClient.ask(GuildProto.GetGuildList_Guild_C2S, {
    name: guild.name,
  }) as GuildProto.GetGuildListR_Guild_S2C;
  const join = { operationType: Operation.Join, id: guilds![0].id };
  if (isLeader) otherClient.ask(GuildProto.GuildOperation_Guild_C2S, join);
  else GuildProxy.Ins.GuildOperationRequest(join, []);
  await play.waitUntilIdle();
  GuildModule.Ins.openGuild();
  await play.waitUntilIdle();
  await play.tapAndWait('build_kxzx');
}

const rowsOf = (list: string) => play.find(list).find('list_content')!.children;
const expOf = () => GuildModule.Ins.playerGuildDetail?.exp;

test("shows the guild's earlier chat messages after joining, and none of them after leaving", async () => {
  const { otherClient } = play;
  otherClient.ask(GuildProto.CreateGuild_Guild_C2S, guild);
  otherClient.ask(SendMessage_Chat_C2S, { channelType: Channel.EChatChannelTypeGuild, content: '骨头在哪' });
  await meet();
  const lines = () => ChatModule.Ins.getDataProvider(Channel.EChatChannelTypeGuild).map(({ info }) => info.content);
  expect(lines()).toContain('骨头在哪');
  GuildProxy.Ins.QuitGuildRequest([]);
  await play.waitUntilIdle();
  expect(lines()).toEqual([]);
});

test('signs in exactly once if the window is closed during the sign-in animation', async () => {
  await meet();
  const { otherClient } = play;
  expect(NoticeMgr.Ins.isLit(NoticeType.GuildMain)).toBe(true);
  play.tap('signInBtn');
  play.step(0.4);
  play.tap('signInBtn');
  await play.tapAndWait('btn_close');
  expect([expOf(), GuildModule.Ins.canSignIn(), play.shownMessages]).toEqual([50, false, []]);
  expect(otherClient.heard(GuildProto.GuildDetailP_Guild_S2C).at(-1)?.detail?.exp).toBe(50);
  UIMgr.Ins.close('CommonRewardView');
  await play.waitUntilIdle();
  await play.tapAndWait('build_kxzx');
  await play.tapAndWait('signInBtn');
  expect(play.shownMessages).toEqual(['今日您已进行过签到，明天再来吧！']);

  play.clock.step((nextDay(play.player.now) - play.player.now) * 1000);
  play.network.server.tick();
  GuildModule.Ins.onUpdateData();
  await play.waitUntilIdle();
  expect([GuildModule.Ins.canSignIn(), play.find('signInBtn').find('text')?.getComponent(Label)?.string]).toEqual([
    true,
    '签 到',
  ]);
});

test('shows one message and closes all guild views when the player is kicked out', async () => {
  await meet();
  await play.tapAndWait('quitBtn');
  play.otherClient.ask(GuildProto.GuildOperation_Guild_C2S, {
    operationType: Operation.TickOut,
    id: play.player.id,
  });
  await play.waitUntilIdle();
  expect(play.shownMessages).toEqual(['您已离开联盟']);
  expect(['GuildMainView', 'GuildManagerCenterView', 'GuildLeaveView'].filter((name) => play.isOpen(name))).toEqual([]);
});

test('a leader promotes a member, and the open member menu closes when the member leaves the guild', async () => {
  await meet(true);
  const { otherClient, player, other } = play;
  const positionOf = (id: number) => GuildModule.Ins.getMemberByPlayerId(id)?.position;
  const openMenu = () => play.tapAndWait(rowsOf('guildMemberListView')[1].find('openOperationBtn')!);
  const choose = async (words: string) => {
    await openMenu();
    const entries = play.find('operations').children.filter(({ active }) => active);
    const texts = entries.map((entry) => entry.find('text')!.getComponent(Label)!.string);
    await play.tapAndWait(entries[texts.indexOf(words)]);
  };
  await choose('任命副盟主');
  expect(positionOf(other.id)).toBe(Position.EGuildPositionTypeVicePresident);

  // The menu is open with the operations for the new rank when the member leaves the guild.
  await openMenu();
  otherClient.ask(GuildProto.QuitGuild_Guild_C2S, {});
  await play.waitUntilIdle();
  expect(play.find('operateGp').active).toBe(false);
  expect([positionOf(player.id), play.shownMessages]).toEqual([Position.EGuildPositionTypePresident, []]);
});

test('renaming the guild costs diamonds, and the length of the notice is limited', async () => {
  await meet(true);
  const { player } = play;
  const before = amountOf(player, ...DIAMONDS);
  await play.tapAndWait('changeGuildNameBtn');
  await play.tapAndWait('confirmBtn');
  play.find('nameEdt').getComponent(EditBox)!.string = '肉汤';
  await play.tapAndWait('confirmBtn');
  expect([GuildModule.Ins.playerGuildDetail?.guild?.name, before - amountOf(player, ...DIAMONDS)]).toEqual([
    '肉汤',
    200,
  ]);
  expect(play.isOpen('GuildUpdateNameView')).toBe(false);

  await play.tapAndWait('changeNoticeBtn');
  const box = play.find('noticeEdt').getComponent(EditBox)!;
  for (const notice of ['汪'.repeat(61), '', '<b>汪</b>']) {
    box.string = notice;
    await play.tapAndWait('confirmBtn');
  }
  expect(play.shownMessages).toEqual(['请输入联盟名称', '字数不得超过60个', '请输入联盟公告']);
  expect(GuildModule.Ins.playerGuildDetail?.guild?.notice).toBe('<b>汪</b>');
});

test('the log also names members who have left', async () => {
  await meet(true);
  play.otherClient.ask(GuildProto.QuitGuild_Guild_C2S, {});
  await play.tapAndWait('btn_close');
  await play.tapAndWait('log_btn');
  const lines = play
    .find('log_list')
    .find('list_content')!
    .children.map((row) => row.find('content_lb')!.getComponent(Label)!.string);
  const name = `冒险者${play.other.id}`;
  expect(lines.map((line) => line.replace(/^\d+:\d+:\d\d {2}/, ''))).toEqual([
    expect.stringMatching(/^·\d\d年/),
    `${name}退出了联盟`,
    `${name}加入了联盟`,
    `冒险者${play.player.id}加入了联盟`,
  ]);
});

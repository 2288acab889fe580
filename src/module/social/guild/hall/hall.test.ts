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
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { ChatModule } from '../../chat/ChatModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

const { EGuildOperationType_Guild_Enum: Operation, EGuildPositionType_Guild_Enum: Position } = GuildProto;

const DIAMONDS = [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond] as const;

let harness: FeatureHarness;
beforeEach(async () => {
  harness = createFeatureHarness((player, other) => {
    for (const each of [player, other]) {
      campaignState(each).sectionId = 21;
      grant(each, [diamonds(1000)]);
    }
  });
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const FLAG = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
const REQUIRE_INFO = { agreeAll: true };
const NEW_GUILD = { ...FLAG, name: '骨头汤', notice: '汪', inviteContent: '来', requireInfo: REQUIRE_INFO };

/**
 * Puts the players of both clients into the same guild. If `isLeader` is true, this client's player leads the guild.
 * Otherwise the other client's player leads it.
 */
async function joinSameGuild(isLeader = false): Promise<void> {
  const { otherClient } = harness;
  if (isLeader) GuildProxy.Ins.CreateGuildRequest(NEW_GUILD, []);
  else otherClient.ask(GuildProto.CreateGuild_Guild_C2S, NEW_GUILD);
  await harness.waitUntilIdle();
  const { guilds } = otherClient.ask(GuildProto.GetGuildList_Guild_C2S, {
    name: NEW_GUILD.name,
  }) as GuildProto.GetGuildListR_Guild_S2C;
  const joinRequest = { operationType: Operation.Join, id: guilds![0].id };
  if (isLeader) otherClient.ask(GuildProto.GuildOperation_Guild_C2S, joinRequest);
  else GuildProxy.Ins.GuildOperationRequest(joinRequest, []);
  await harness.waitUntilIdle();
  GuildModule.Ins.openGuild();
  await harness.waitUntilIdle();
  await harness.tapAndWait('build_kxzx');
}

const rowsOf = (list: string) => harness.find(list).find('list_content')!.children;
const getGuildExp = () => GuildModule.Ins.playerGuildDetail?.exp;

test("shows the guild's earlier chat messages after joining, and none of them after leaving", async () => {
  const { otherClient } = harness;
  otherClient.ask(GuildProto.CreateGuild_Guild_C2S, NEW_GUILD);
  otherClient.ask(SendMessage_Chat_C2S, { channelType: Channel.EChatChannelTypeGuild, content: '骨头在哪' });
  await joinSameGuild();
  const lines = () => ChatModule.Ins.getDataProvider(Channel.EChatChannelTypeGuild).map(({ info }) => info.content);
  expect(lines()).toContain('骨头在哪');
  GuildProxy.Ins.QuitGuildRequest([]);
  await harness.waitUntilIdle();
  expect(lines()).toEqual([]);
});

test('signs in exactly once if the window is closed during the sign-in animation', async () => {
  await joinSameGuild();
  const { otherClient } = harness;
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.GuildMain)).toBe(true);
  harness.tap('signInBtn');
  harness.step(0.4);
  harness.tap('signInBtn');
  await harness.tapAndWait('btn_close');
  expect([getGuildExp(), GuildModule.Ins.canSignIn(), harness.shownMessages]).toEqual([50, false, []]);
  expect(otherClient.receivedPushes(GuildProto.GuildDetailP_Guild_S2C).at(-1)?.detail?.exp).toBe(50);
  UIMgr.Ins.close('CommonRewardView');
  await harness.waitUntilIdle();
  await harness.tapAndWait('build_kxzx');
  await harness.tapAndWait('signInBtn');
  expect(harness.shownMessages).toEqual(['今日您已进行过签到，明天再来吧！']);

  harness.clock.step((nextDay(harness.player.now) - harness.player.now) * 1000);
  harness.network.server.tick();
  GuildModule.Ins.onUpdateData();
  await harness.waitUntilIdle();
  expect([GuildModule.Ins.canSignIn(), harness.find('signInBtn').find('text')?.getComponent(Label)?.string]).toEqual([
    true,
    '签 到',
  ]);
});

test('shows one message and closes all guild views when the player is kicked out', async () => {
  await joinSameGuild();
  await harness.tapAndWait('quitBtn');
  harness.otherClient.ask(GuildProto.GuildOperation_Guild_C2S, {
    operationType: Operation.TickOut,
    id: harness.player.id,
  });
  await harness.waitUntilIdle();
  expect(harness.shownMessages).toEqual(['您已离开联盟']);
  expect(['GuildMainView', 'GuildManagerCenterView', 'GuildLeaveView'].filter((name) => harness.isOpen(name))).toEqual(
    [],
  );
});

test('a leader promotes a member, and the open member menu closes when the member leaves the guild', async () => {
  await joinSameGuild(true);
  const { otherClient, player, otherPlayer } = harness;
  const positionOf = (id: number) => GuildModule.Ins.getMemberByPlayerId(id)?.position;
  const openMenu = () => harness.tapAndWait(rowsOf('guildMemberListView')[1].find('openOperationBtn')!);
  const chooseOperation = async (operationText: string) => {
    await openMenu();
    const entries = harness.find('operations').children.filter(({ active }) => active);
    const texts = entries.map((entry) => entry.find('text')!.getComponent(Label)!.string);
    await harness.tapAndWait(entries[texts.indexOf(operationText)]);
  };
  await chooseOperation('任命副盟主');
  expect(positionOf(otherPlayer.id)).toBe(Position.EGuildPositionTypeVicePresident);

  // The member leaves the guild while the menu is open.
  await openMenu();
  otherClient.ask(GuildProto.QuitGuild_Guild_C2S, {});
  await harness.waitUntilIdle();
  expect(harness.find('operateGp').active).toBe(false);
  expect([positionOf(player.id), harness.shownMessages]).toEqual([Position.EGuildPositionTypePresident, []]);
});

test('renaming the guild costs diamonds, and the length of the notice is limited', async () => {
  await joinSameGuild(true);
  const { player } = harness;
  const diamondsBefore = amountOf(player, ...DIAMONDS);
  await harness.tapAndWait('changeGuildNameBtn');
  await harness.tapAndWait('confirmBtn');
  harness.find('nameEdt').getComponent(EditBox)!.string = '肉汤';
  await harness.tapAndWait('confirmBtn');
  expect([GuildModule.Ins.playerGuildDetail?.guild?.name, diamondsBefore - amountOf(player, ...DIAMONDS)]).toEqual([
    '肉汤',
    200,
  ]);
  expect(harness.isOpen('GuildUpdateNameView')).toBe(false);

  await harness.tapAndWait('changeNoticeBtn');
  const noticeInput = harness.find('noticeEdt').getComponent(EditBox)!;
  for (const notice of ['汪'.repeat(61), '', '<b>汪</b>']) {
    noticeInput.string = notice;
    await harness.tapAndWait('confirmBtn');
  }
  expect(harness.shownMessages).toEqual(['请输入联盟名称', '字数不得超过60个', '请输入联盟公告']);
  expect(GuildModule.Ins.playerGuildDetail?.guild?.notice).toBe('<b>汪</b>');
});

test('the log also names members who have left', async () => {
  await joinSameGuild(true);
  harness.otherClient.ask(GuildProto.QuitGuild_Guild_C2S, {});
  await harness.tapAndWait('btn_close');
  await harness.tapAndWait('log_btn');
  const lines = harness
    .find('log_list')
    .find('list_content')!
    .children.map((row) => row.find('content_lb')!.getComponent(Label)!.string);
  const name = `冒险者${harness.otherPlayer.id}`;
  expect(lines.map((line) => line.replace(/^\d+:\d+:\d\d {2}/, ''))).toEqual([
    expect.stringMatching(/^·\d\d年/),
    `${name}退出了联盟`,
    `${name}加入了联盟`,
    `冒险者${harness.player.id}加入了联盟`,
  ]);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubModule } from '#test/harness/stubModule';
import { chatLinkJump } from './chatLinks';

let harness: FeatureHarness;
let jumps: unknown[][];
beforeEach(() => {
  harness = createFeatureHarness();
  jumps = [];
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockImplementation((...jump) => jumps.push(jump) > 0);
});
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

const [JUMP_TO_MODULE, SHOW_DETAILS] = [1, 2];

test('a link opens its target or shows why it cannot', () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => stage < 20);
  const cases: [link: unknown, jump: unknown[] | undefined, said?: string][] = [
    [
      [SHOW_DETAILS, 7, 5],
      ['OtherPlayerInfoPanel', 7],
    ],
    [[SHOW_DETAILS, harness.player.id, 5], ['PlayerInfoPanel']],
    [[SHOW_DETAILS, 0, 5], undefined],
    [
      [SHOW_DETAILS, 2, 1],
      ['ItemDetailView', { data: { code: 2, type: 1 }, action: 0 }],
    ],
    [[SHOW_DETAILS, 3, 4], undefined],
    [[SHOW_DETAILS, 3, 6], undefined, '公会详情'],
    [[JUMP_TO_MODULE, 0, Module.ToyMaker], [Module.ToyMaker]],
    [[JUMP_TO_MODULE, 0, Module.Canyon], undefined, '通关第50关后开启'],
    [[JUMP_TO_MODULE, 0, Module.TeamExpedition], undefined],
    [[9, 0, 0], undefined],
  ];
  for (const [link, jump, message] of cases) {
    chatLinkJump(JSON.stringify(link));
    expect([jumps.splice(0)[0], harness.shownMessages.splice(0)[0]], JSON.stringify(link)).toEqual([jump, message]);
  }
});

test('a guild invitation sends a join request, unless the player has joined or applied already', () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  const sendGuildRequest = vi.fn();
  const openInvitation = (guild: { isJoined?: boolean; isApplied?: boolean; id?: number }) => {
    const { isJoined = false, isApplied = false, id = 5 } = guild;
    stubModule('GuildModule', { guildInfo: [{ id }], isJoinGuild: () => isJoined, isApplied: () => isApplied });
    chatLinkJump(JSON.stringify([JUMP_TO_MODULE, 5, Module.GuildHall]));
    return harness.shownMessages.splice(0)[0];
  };
  const GetGuildListRequest = (_: object, [done]: [() => void]) => done();
  stubModule('GuildProxy', { GuildOperationRequest: sendGuildRequest, GetGuildListRequest });
  expect([
    openInvitation({ isJoined: true }),
    openInvitation({ isApplied: true }),
    openInvitation({ id: 6 }),
    sendGuildRequest.mock.calls.length,
  ]).toEqual(['您已经加入联盟', '已经申请加入该联盟', '找不到该公会', 0]);
  openInvitation({});
  expect(sendGuildRequest.mock.calls[0][0]).toEqual({ id: 5, operationType: 1 });

  // The guild list hasn't been loaded yet, so it is requested first.
  const guildInfo: { id: number }[] = [];
  stubModule('GuildModule', { guildInfo, isJoinGuild: () => false, isApplied: () => false });
  const loadGuilds = (_: object, [done]: [() => void]) => guildInfo.push({ id: 5 }) && done();
  stubModule('GuildProxy', { GuildOperationRequest: sendGuildRequest, GetGuildListRequest: loadGuilds });
  chatLinkJump(JSON.stringify([JUMP_TO_MODULE, 5, Module.GuildHall]));
  expect([sendGuildRequest.mock.calls.length, harness.shownMessages]).toEqual([2, []]);
});

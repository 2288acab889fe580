import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubModule } from '#test/harness/stubModule';
import { chatLinkJump } from './chatLinks';

let play: FeatureHarness;
let jumps: unknown[][];
beforeEach(() => {
  play = createFeatureHarness();
  jumps = [];
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockImplementation((...jump) => jumps.push(jump) > 0);
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

const [JUMP, SHOW] = [1, 2];

test('a link opens its target or shows why it cannot', () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => stage < 20);
  const cases: [link: unknown, jump: unknown[] | undefined, said?: string][] = [
    [
      [SHOW, 7, 5],
      ['OtherPlayerInfoPanel', 7],
    ],
    [[SHOW, play.player.id, 5], ['PlayerInfoPanel']],
    [[SHOW, 0, 5], undefined],
    [
      [SHOW, 2, 1],
      ['ItemDetailView', { data: { code: 2, type: 1 }, action: 0 }],
    ],
    [[SHOW, 3, 4], undefined],
    [[SHOW, 3, 6], undefined, '公会详情'],
    [[JUMP, 0, Module.ToyMaker], [Module.ToyMaker]],
    [[JUMP, 0, Module.Canyon], undefined, '通关第50关后开启'],
    [[JUMP, 0, Module.TeamExpedition], undefined],
    [[9, 0, 0], undefined],
  ];
  for (const [link, jump, said] of cases) {
    chatLinkJump(JSON.stringify(link));
    expect([jumps.splice(0)[0], play.shownMessages.splice(0)[0]], JSON.stringify(link)).toEqual([jump, said]);
  }
});

test('a guild invitation sends a join request, unless the player has joined or applied already', () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  const asked = vi.fn();
  const follow = (guild: { isJoined?: boolean; isApplied?: boolean; id?: number }) => {
    const { isJoined = false, isApplied = false, id = 5 } = guild;
    stubModule('GuildModule', { guildInfo: [{ id }], isJoinGuild: () => isJoined, isApplied: () => isApplied });
    chatLinkJump(JSON.stringify([JUMP, 5, Module.GuildHall]));
    return play.shownMessages.splice(0)[0];
  };
  const GetGuildListRequest = (_: object, [done]: [() => void]) => done();
  stubModule('GuildProxy', { GuildOperationRequest: asked, GetGuildListRequest });
  expect([follow({ isJoined: true }), follow({ isApplied: true }), follow({ id: 6 }), asked.mock.calls.length]).toEqual(
    ['您已经加入联盟', '已经申请加入该联盟', '找不到该公会', 0],
  );
  follow({});
  expect(asked.mock.calls[0][0]).toEqual({ id: 5, operationType: 1 });

  // The guild list hasn't been loaded yet, so it is requested first.
  const guildInfo: { id: number }[] = [];
  stubModule('GuildModule', { guildInfo, isJoinGuild: () => false, isApplied: () => false });
  const fetch = (_: object, [done]: [() => void]) => guildInfo.push({ id: 5 }) && done();
  stubModule('GuildProxy', { GuildOperationRequest: asked, GetGuildListRequest: fetch });
  chatLinkJump(JSON.stringify([JUMP, 5, Module.GuildHall]));
  expect([asked.mock.calls.length, play.shownMessages]).toEqual([2, []]);
});

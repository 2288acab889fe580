/*
 * Drives the client while a handwritten server takes over its connection, so that requests and
 * answers are both checked against literal bytes. Each test starts from a game with two members of
 * one guild. A test that taps in a screen opens it first and creates the `ForeignServer`
 * afterwards, because from then on only prepared requests get an answer. A request must match its
 * prepared bytes exactly; its answer then goes through the network's queue to the client's own
 * message handler.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { readSignedFrame, writeFrame } from '#extension/socket/Frame';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { ItemVo } from '#module/bag/ItemVo';
import { openItemUse } from '#module/bag/openItemUse';
import { CanyonHeroProxy } from '#module/canyon/CanyonHeroProxy';
import { CanyonModule } from '#module/canyon/CanyonModule';
import { CanyonTeamSelecter } from '#module/canyon/formation/CanyonTeamSelecter';
import { FriendModule } from '#module/social/friend/FriendModule';
import { GuildModule } from '#module/social/guild/GuildModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { moduleIdOf, type ServerModule } from '#proxy/serverModules';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { putGuild } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';

/**
 * `match` returns null for an empty string, so an empty payload becomes an empty array instead of
 * an exception.
 */
const parseHex = (hex: string) => Uint8Array.from(hex.match(/\w+/g) ?? [], (byte) => Number.parseInt(byte, 16));
/**
 * The result is part of a lookup key, so requests in tests must be written in the same form: lower
 * case, two digits a byte, single spaces. Bytes 8 and 167 become '08 a7'.
 */
const toHex = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

/**
 * Game server that shares no message definitions with the client: the bytes of its messages are written by hand. It
 * answers only the requests that a test has prepared.
 */
class ForeignServer {
  answeredCount = 0;
  private readonly answers = new Map<string, string>();
  private readonly connection;

  constructor({ network }: FeatureHarness) {
    [this.connection] = network.connections;
    // Replaces `send` on the first connection, so the client's requests end here. One without a
    // prepared answer is dropped silently.
    this.connection.send = (bytes) => {
      const { sequence, module, command, payload } = readSignedFrame(new BinaryReader(), bytes);
      const answer = this.answers.get(`${module}/${command} ${toHex(payload)}`);
      if (answer === undefined) return;
      this.answeredCount++;
      // An answer uses the command after that of its request and repeats the sequence number, as
      // in 13 and 14 for the guild. It is queued, so it isn't delivered while the client is still
      // inside `send`.
      network.enqueue(() => this.sendFrame(module, command + 1, answer, sequence));
    };
  }

  mockAnswer(module: ServerModule, command: number, request: string, answer = ''): void {
    this.answers.set(`${moduleIdOf(module)}/${command} ${request}`, answer);
  }

  push(module: ServerModule, command: number, payload: string): void {
    this.sendFrame(moduleIdOf(module), command, payload);
  }

  /**
   * Pushes belong to no request and keep the sequence number 0.
   */
  private sendFrame(module: number, command: number, payload: string, sequence = 0): void {
    const frame = { sequence, module, command, compressed: false, payload: parseHex(payload) };
    this.connection.events?.onMessage(writeFrame(frame));
  }
}

const captionOf = (button: Node): string | undefined => button.find('text')?.getComponent(Label)?.string;

let game: FeatureHarness;
beforeEach(async () => {
  game = createFeatureHarness((player, other) => {
    for (const each of [player, other]) advanceToStage(each, 60);
    const guild = putGuild(player.world, { id: 99, name: '骨头汤' });
    joinGuild(player, guild, Position.EGuildPositionTypeVicePresident);
    joinGuild(other, guild, Position.EGuildPositionTypePresbyter);
  });
  await game.waitUntilIdle();
});
afterEach(() => game.end());

test('a choice box can be opened', async () => {
  openItemUse(new ItemVo(30000167, 0));
  await game.waitUntilOpen('BagItemUseView');
  const server = new ForeignServer(game);
  // The bytes a7 88 a7 0e are the varint 30000167, the id of the item above. Field 2 is 1, and
  // field 4 is sent even though it is 0.
  server.mockAnswer('Bag', 8, '08 a7 88 a7 0e 10 01 20 00');
  await game.tapAndWait('btn_use');
  expect(game.isOpen('BagItemUseView')).toBe(false);
});

test('an elder of a guild can be demoted', async () => {
  GuildModule.Ins.openGuild();
  await game.waitUntilIdle();
  await game.tapAndWait('build_kxzx');
  // Relies on the order of the list: the second row must be the other player, whose id is in the
  // request below.
  const [, elder] = game.find('guildMemberListView').find('list_content')!.children;
  await game.tapAndWait(elder.find('openOperationBtn')!);
  const server = new ForeignServer(game);
  // Field 1 is the varint a2 8d 06, which is 34 + 13 * 128 + 6 * 16384 = 100002. Field 2 is 8.
  server.mockAnswer('Guild', 13, '08 a2 8d 06 10 08');
  const demoteButton = game.find('operations').children.find((entry) => captionOf(entry) === '解除长老')!;
  await game.tapAndWait(demoteButton);
  expect(server.answeredCount).toBe(1);
});

test('ignores pushes that have no listener', () => {
  const server = new ForeignServer(game);
  server.push('Altar', 2, '0a 02 08 01');
  server.push('Altar', 2, '');
  server.push('EliteArena', 3, '0a 00');
  for (const command of [19, 20, 21, 36]) server.push('Friend', command, '08 01');
  // Two nested messages hold the id 100002. Unlike the pushes above, this one has a visible
  // effect, which shows that the client still handles messages after them.
  server.push('Friend', 64, '0a 06 0a 04 08 a2 8d 06');
  expect([game.errors, FriendModule.Ins.master?.baseInfo?.playerId]).toEqual([[], game.otherPlayer.id]);
});

test("a fallen hero can't join the team again", () => {
  const server = new ForeignServer(game);
  // Describes hero 'a' (byte 61) with an explicit 0 in field 5.
  server.mockAnswer('CanyonHero', 2, '', '12 07 0a 03 0a 01 61 28 00');
  CanyonHeroProxy.Ins.GetCanyonHerosRequest();
  // The answer is still in the queue after the request; the hero's state must arrive before the
  // team is changed.
  game.step();
  new CanyonTeamSelecter(() => []).tryPutOnHero('a');
  expect(game.shownMessages).toEqual(['它倒下了，下次挑战才能再上阵']);
});

test('shows the result at the end of a run through the canyon', async () => {
  CanyonModule.Ins.openBattleView();
  await game.waitUntilOpen('CanyonBattleView');
  const server = new ForeignServer(game);
  server.push('Canyon', 21, '0a 04 08 04 40 04');
  // Must be prepared before `onFightShown`, or the request would be dropped and the result view
  // would never open.
  server.mockAnswer('Canyon', 11, '', '12 04 0a 02 08 04');
  CanyonModule.Ins.run.onFightShown('a');
  await game.waitUntilOpen('CanyonBattleResultView');
  expect(game.find('pass_stage_tip_lb').getComponent(Label)!.string).toBe('恭喜你本轮通关3波');
});

test('challenging the guild’s boss pays a reward even if no fight follows', async () => {
  const server = new ForeignServer(game);
  // The innermost message ends with 18 32, which is field 3 with the value 50: the amount expected
  // in the wallet below.
  server.mockAnswer('GuildTranscript', 7, '08 01', '2a 08 0a 06 08 01 10 03 18 32');
  GuildModule.Ins.bosses.challenge({}, () => {});
  await game.waitUntilOpen('CommonRewardView');
  UIMgr.Ins.close('CommonRewardView');
  expect(WalletModule.Ins.getCurrency(Money.EPropertyTypeDevote)).toBe(50);
});

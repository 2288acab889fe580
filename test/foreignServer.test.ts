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
import { enter } from '#sandbox/features/guild/membership';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';

const bytesOf = (hex: string) => Uint8Array.from(hex.match(/\w+/g) ?? [], (byte) => Number.parseInt(byte, 16));
const hexOf = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

/**
 * Replaces the game server by one that shares no declarations with the client: the bytes of its messages are written by
 * hand. It doesn't answer requests that it doesn't know.
 */
class ForeignServer {
  answered = 0;
  private readonly answers = new Map<string, string>();
  private readonly line;

  constructor({ network }: FeatureHarness) {
    [this.line] = network.lines;
    this.line.send = (bytes) => {
      const { sequence, module, command, payload } = readSignedFrame(new BinaryReader(), bytes);
      const answer = this.answers.get(`${module}/${command} ${hexOf(payload)}`);
      if (answer === undefined) return;
      this.answered++;
      network.later(() => this.say(module, command + 1, answer, sequence));
    };
  }

  knows(module: ServerModule, command: number, request: string, answer = ''): void {
    this.answers.set(`${moduleIdOf(module)}/${command} ${request}`, answer);
  }

  push(module: ServerModule, command: number, payload: string): void {
    this.say(moduleIdOf(module), command, payload);
  }

  private say(module: number, command: number, payload: string, sequence = 0): void {
    const frame = { sequence, module, command, compressed: false, payload: bytesOf(payload) };
    this.line.events?.onMessage(writeFrame(frame));
  }
}

const captionOf = (button: Node): string | undefined => button.find('text')?.getComponent(Label)?.string;

let game: FeatureHarness;
beforeEach(async () => {
  game = createFeatureHarness((player, other) => {
    for (const each of [player, other]) advanceToStage(each, 60);
    const guild = putGuild(player.world, { id: 99, name: '骨头汤' });
    enter(player, guild, Position.EGuildPositionTypeVicePresident);
    enter(other, guild, Position.EGuildPositionTypePresbyter);
  });
  await game.waitUntilIdle();
});
afterEach(() => game.end());

test('a choice box can be opened', async () => {
  openItemUse(new ItemVo(30000167, 0));
  await game.untilOpen('BagItemUseView');
  const server = new ForeignServer(game);
  server.knows('Bag', 8, '08 a7 88 a7 0e 10 01 20 00');
  await game.tapAndWait('btn_use');
  expect(game.isOpen('BagItemUseView')).toBe(false);
});

test('an elder of a guild can be demoted', async () => {
  GuildModule.Ins.openGuild();
  await game.waitUntilIdle();
  await game.tapAndWait('build_kxzx');
  const [, elder] = game.find('guildMemberListView').find('list_content')!.children;
  await game.tapAndWait(elder.find('openOperationBtn')!);
  const server = new ForeignServer(game);
  server.knows('Guild', 13, '08 a2 8d 06 10 08');
  const demoteButton = game.find('operations').children.find((entry) => captionOf(entry) === '解除长老')!;
  await game.tapAndWait(demoteButton);
  expect(server.answered).toBe(1);
});

test('ignores pushes that have no listener', () => {
  const server = new ForeignServer(game);
  server.push('Altar', 2, '0a 02 08 01');
  server.push('Altar', 2, '');
  server.push('EliteArena', 3, '0a 00');
  for (const command of [19, 20, 21, 36]) server.push('Friend', command, '08 01');
  server.push('Friend', 64, '0a 06 0a 04 08 a2 8d 06');
  expect([game.errors, FriendModule.Ins.master?.baseInfo?.playerId]).toEqual([[], game.other.id]);
});

test("a fallen hero can't join the team again", () => {
  const server = new ForeignServer(game);
  server.knows('CanyonHero', 2, '', '12 07 0a 03 0a 01 61 28 00');
  CanyonHeroProxy.Ins.GetCanyonHerosRequest();
  game.step();
  new CanyonTeamSelecter(() => []).tryPutOnHero('a');
  expect(game.shownMessages).toEqual(['它倒下了，下次挑战才能再上阵']);
});

test('shows the result at the end of a run through the canyon', async () => {
  CanyonModule.Ins.openBattleView();
  await game.untilOpen('CanyonBattleView');
  const server = new ForeignServer(game);
  server.push('Canyon', 21, '0a 04 08 04 40 04');
  server.knows('Canyon', 11, '', '12 04 0a 02 08 04');
  CanyonModule.Ins.run.settle('a');
  await game.untilOpen('CanyonBattleResultView');
  expect(game.find('pass_stage_tip_lb').getComponent(Label)!.string).toBe('恭喜你本轮通关3波');
});

test('challenging the guild’s boss pays a reward even if no fight follows', async () => {
  const server = new ForeignServer(game);
  server.knows('GuildTranscript', 7, '08 01', '2a 08 0a 06 08 01 10 03 18 32');
  GuildModule.Ins.bosses.challenge({}, () => {});
  await game.untilOpen('CommonRewardView');
  UIMgr.Ins.close('CommonRewardView');
  expect(WalletModule.Ins.getCurrency(Money.EPropertyTypeDevote)).toBe(50);
});

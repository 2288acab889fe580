import { afterEach, expect, test, vi } from 'vitest';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { ClassUtils } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { Json } from '#extension/collection/Json';
import { BagModule } from '#module/bag/BagModule';
import { CommonModule } from '#module/common/CommonModule';
import { BattleFormationModule } from '#module/formation/teams/BattleFormationModule';
import { HeroModule } from '#module/hero/HeroModule';
import { SummonerTab } from '#module/summoner/SummonerMainPanel';
import { SummonerModule } from '#module/summoner/SummonerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Currency } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createGameHarness, type GameHarness } from './harness/createGameHarness';

let game: GameHarness;
afterEach(() => {
  vi.restoreAllMocks();
  game.end();
});

const readShownDiamonds = () => WalletModule.Ins.getCurrency(Currency.EPropertyTypeDiamond);

test('a lost connection is restored automatically, and the client then has the data of the server', async () => {
  game = await createGameHarness();
  const enterGameSpy = vi.spyOn(CommonModule.prototype, 'onEnterGame');
  WalletModule.Ins.setCurrency(Currency.EPropertyTypeDiamond, 5);
  // Empties the list of servers, as if this server had been removed from it.
  AgentMgr.Ins._recentServerData = [];
  AgentMgr.Ins.getServerListHandler([]);
  game.network.breakConnections();
  await game.waitUntilOpen('NetRecontentView');
  await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));
  expect([readShownDiamonds(), enterGameSpy.mock.calls.length]).toEqual([1000, 0]);

  // Checks that the heartbeat still runs after reconnecting, and detects a connection without answers.
  game.network.isStalled = true;
  await game.waitUntilOpen('NetRecontentView');
  game.network.isStalled = false;
  await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));
});

test('the game goes on after the server was down for ten seconds', async () => {
  game = await createGameHarness();
  const { startCount } = game;
  game.stopServer();
  await game.waitUntilOpen('NetRecontentView');
  for (let second = 0; second < 10; second++) game.step(1);
  game.startServer();
  await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));
  expect([readShownDiamonds(), game.startCount]).toEqual([1000, startCount]);
});

test('if the server stays down, the panel asks the player, and one tap leads back into the game', async () => {
  game = await createGameHarness();
  game.stopServer();
  await game.waitUntil(
    'the panel asks the player',
    () => game.isOpen('NetRecontentView') && game.find('dialogNode').active,
  );
  game.startServer();
  await game.waitForLoading();
  game.tap('btn_confirm');
  await game.enter();
  expect(readShownDiamonds()).toBe(1000);
});

test('a client does not reconnect by itself after the player has signed in on another device', async () => {
  game = await createGameHarness();
  const { gameServer } = game.service;
  const onClose = vi.fn();
  const player = gameServer.world.findPlayer(AgentMgr.Ins.loginR!.role!.playerId!);
  gameServer.connect({ send: () => {}, close: onClose }).signIn(player);
  await game.waitUntil(
    'the panel asks the player',
    () => game.isOpen('NetRecontentView') && game.find('dialogNode').active,
  );
  for (let second = 0; second < 20; second++) game.step(1);
  expect(onClose).not.toHaveBeenCalled();
});

test('the client reconnects after more than five minutes in the background', async () => {
  game = await createGameHarness();
  const hidePageFor = (milliseconds: number) => {
    engine.events.emit(EngineEvent.Hide);
    game.clock.step(milliseconds);
    engine.events.emit(EngineEvent.Show);
  };
  hidePageFor(300_000);
  await game.waitForLoading();
  expect(game.isOpen('NetRecontentView')).toBe(false);
  hidePageFor(300_001);
  await game.waitUntilOpen('NetRecontentView');
  await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));

  // Breaks the connection before the page comes back from the background, so that the panel is already reconnecting at
  // that moment.
  game.stopServer();
  await game.waitUntilOpen('NetRecontentView');
  game.startServer();
  hidePageFor(300_001);
  await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));
});

test('if an answer is late or lost, nothing is paid twice and the client shows the data of the server', async () => {
  const scrollCode = 30000106;
  game = await createGameHarness();
  const player = game.service.gameServer.world.findPlayer(AgentMgr.Ins.loginR!.role!.playerId!);
  grant(player, [[3, scrollCode, 100]]);
  // Moves the player to the stage that unlocks the first battle team.
  Object.assign(campaignState(player), { sectionId: 17, paidStage: 17 });
  game.openPage();
  await game.enter();
  await game.waitUntilIdle();
  UIMgr.Ins.close('AnnouncementPanel');
  JumpMgr.Ins.jumpTo('SummonerMainPanel', { tab: SummonerTab.Destiny });
  await game.waitUntilOpen('SummonerMainPanel');
  await game.waitUntilIdle();
  const waitForReconnect = async () => {
    game.network.isStalled = false;
    await game.waitUntilOpen('NetRecontentView');
    await game.waitUntil('the panel is gone', () => !game.isOpen('NetRecontentView'));
  };
  const [{ costs }] = SummonerUtils.getDestinyPath();
  game.network.isStalled = true;
  game.tap('activeBtn');
  game.step(5.1);
  game.tap('activeBtn');
  await waitForReconnect();
  const [[, , price]] = Json.parse(costs)!;
  expect([SummonerModule.Ins.info!.destiny, BagModule.Ins.getItemNumByID(scrollCode)]).toEqual([1, 100 - price]);

  // Changes the team without ever receiving the answer.
  const slot = { pos: 2, uuid: HeroModule.Ins.uuidListOnPos[0] };
  BattleFormationModule.Ins.changeTeam(1, [slot]);
  game.step();
  BattleFormationModule.Ins.updateTeam({ teamId: 1 });
  game.network.breakConnections();
  await waitForReconnect();
  expect(BattleFormationModule.Ins.getTeam(1)).toEqual([slot]);
});

test('the player can restart the game if the script of a screen cannot be loaded', async () => {
  game = await createGameHarness();
  ClassUtils.registerLazy('./module/lost/UnreachableView.ts', () => Promise.reject(new Error('offline')));
  const restart = vi.spyOn(GameMgr.Ins, 'restart').mockReturnValue();
  JumpMgr.Ins.jumpTo('UnreachableView');
  await game.waitUntilOpen('MaintainedTipsDialogView');
  await game.waitForLoading();
  game.tap('btn_confirm');
  expect(restart).toHaveBeenCalledOnce();
});

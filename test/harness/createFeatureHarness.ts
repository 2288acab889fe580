import '#component/registerComponents';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { ProxyErrorParser } from '#core/agent/ProxyErrorParser';
import { GameMgr } from '#core/game/GameMgr';
import { MsgUtils } from '#core/tip/MsgUtils';
import { PopMgr } from '#core/tip/PopMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { GuideModule } from '#module/guide/GuideModule';
import { PlayerModule } from '#module/player/PlayerModule';
import { PlayerModuleEventType } from '#module/player/PlayerModuleEventType';
import type { Player } from '#sandbox/core/Player';
import { openAccount } from '#sandbox/features/login/login';
import { GameServer } from '#sandbox/GameServer';
import { LocalNetwork } from '#sandbox/LocalNetwork';
import { enterGame, ProxyLauncher } from '../../src/game';
import { ClientHarness } from './ClientHarness';
import { muteHomeNotifications } from './muteHomeNotifications';
import { ProtocolClient } from './ProtocolClient';
import { setUpViewScreen } from './setUpViewScreen';

/** A signed-in player in front of an empty screen. Features work as in the game, but the test skips the login. */
export class FeatureHarness extends ClientHarness {
  /** Player of this client, as stored on the server. */
  readonly player: Player;
  /** Second player on the same server. */
  readonly otherPlayer: Player;
  /** Short messages that the player has seen, including request errors. */
  readonly shownMessages: string[] = [];
  private connectedClient: ProtocolClient | undefined;

  constructor(prepare?: (player: Player, other: Player) => void) {
    super();
    const clock = () => Math.floor(this.clock.now());
    const server = new GameServer({ store: this.store, clock, allowTests: true, log: () => {} });
    this.network = new LocalNetwork(server);
    [this.player, this.otherPlayer] = ['ann', 'bob'].map((name) => openAccount(server.world, 1, name));
    prepare?.(this.player, this.otherPlayer);
    this.enter();
  }

  /** The second player, online without a client: sends requests and records the answers and pushes. */
  get otherClient(): ProtocolClient {
    this.connectedClient ??= new ProtocolClient(this.network.server, this.otherPlayer);
    return this.connectedClient;
  }

  /** Starts a new client for a player, as after a reload of the page. */
  enter(player = this.player): void {
    this.closePage();
    setUpViewScreen();
    GuideModule.Ins.isSkip = true;
    muteHomeNotifications();
    PopMgr.Ins.show = MsgUtils.Ins.addMidMsg = (text) => void this.shownMessages.push(text);
    SocketMgr.Ins.openConnection = (url) => this.network.open(url);
    SocketMgr.Ins.init('local', ProxyLauncher, ProxyErrorParser);
    this.connect(player);
    LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([enterGame]);
    this.network.deliver();
  }

  /** Makes the client start a new day at midnight, as in the game. */
  watchDayChange(): void {
    GameMgr.Ins.gameStrat();
    GameMgr.Ins.listen(PlayerModule.Ins, PlayerModuleEventType.OnNewDayPush, GameMgr.Ins._onPassDay);
  }

  /** Connects and signs in, for example after the connection was lost. The client keeps its data. */
  connect(player = this.player): void {
    SocketMgr.Ins.connect();
    this.network.deliver();
    const sessionkey = player.world.accounts.createSessionKey(player.id);
    LoginGameProxy.Ins.LoginGameRequest({ playerId: player.id, sessionkey });
    this.network.deliver();
  }
}

/**
 * Starts a client for testing features. `prepare` changes the players on the server before the client signs in:
 * `createFeatureHarness((player) => grant(player, [food]))`.
 */
export const createFeatureHarness = (prepare?: (player: Player, other: Player) => void): FeatureHarness =>
  new FeatureHarness(prepare);

import { ErrorCodeLO } from '#config/tables/constant';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { type ConnectionLossReason, GameMgr } from '#core/game/GameMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { CommonModule } from '../../common/CommonModule';

/** Seconds before the second attempt to connect. Each further pause is twice as long. */
const FIRST_RETRY_DELAY = 1;
/** Milliseconds for which the client reconnects automatically. After that, it asks the player. */
const AUTO_RECONNECT_TIME = 30_000;
const RECONNECTING_TEXT = '正在重新连接';
const MAX_DOTS = 4;
const UNREACHABLE_TEXT = '网络连接失败，请确认您的网络环境良好后再重新连接';

/** Restores a lost connection to the game: automatically at first, then after asking the player. */
@RefClass
export class NetRecontentView extends BasePanel<ConnectionLossReason> {
  override readonly skinName = 'resources/prefabs/view/net/net_recontect';
  override isClickMaskerToClose = false;
  private retryDelay = FIRST_RETRY_DELAY;
  private lostAt = 0;
  private tip = RECONNECTING_TEXT;
  private dotCount = 0;

  override addEvents(): void {
    const agent = AgentMgr.Ins;
    this.listen(agent, AgentEventType.LoginLoginSuccess, () => agent.connectGameServer());
    this.listen(agent, AgentEventType.LoginGameSuccess, this.fetchGameData);
    this.listen(agent, AgentEventType.LoginLoginError, this.onError);
    this.listen(agent, AgentEventType.LoginGameError, this.onError);
    this.runEvery(0.4, this.showTip);
    this.onTap('btn_confirm', this.restart);
  }

  override updateView({ manualConnect, errorCode }: ConnectionLossReason): void {
    this.tip = manualConnect ? `欢迎回来，${RECONNECTING_TEXT}` : RECONNECTING_TEXT;
    this.showTip();
    this.retryDelay = FIRST_RETRY_DELAY;
    this.lostAt = clock.now();
    this.showOnly('tipNode');
    // An error code means that the server has ended the connection, for example because the player logged in on another
    // device. Two devices that reconnect automatically would disconnect each other forever, so the player is asked.
    if (errorCode) this.showDialog(errorCode);
    else AgentMgr.Ins.connectLoginServer();
  }

  /** Shows the server's error text, or asks the player to check the network. */
  showDialog(errorCode = 0): void {
    this.label('lb_dialog').string = ErrorCodeLO.get(errorCode)?.errorStr || UNREACHABLE_TEXT;
    this.showOnly('dialogNode');
  }

  /**
   * Shows the reconnection message before the restart, because the page may have to wait for the network when it
   * reloads.
   */
  restart(): void {
    this.showOnly('tipNode');
    this.runLater(0.1, () => GameMgr.Ins.restart());
  }

  /**
   * Shows the reconnection message with moving dots. They show activity even if the picture of the running dog can't be
   * loaded.
   */
  private showTip(): void {
    this.dotCount = (this.dotCount % MAX_DOTS) + 1;
    this.label('lb').string = this.tip + '·'.repeat(this.dotCount);
  }

  private showOnly(shown: 'tipNode' | 'dialogNode'): void {
    for (const name of ['tipNode', 'dialogNode']) this.node(name).active = name === shown;
  }

  /**
   * Shows a dialog if the server has refused the login or can't be reached for too long. Otherwise, tries again after a
   * pause.
   */
  private onError(_type: AgentEventType, [{ errorCode }]: [{ errorCode: number }]): void {
    if (errorCode || clock.now() - this.lostAt > AUTO_RECONNECT_TIME) {
      this.showDialog(errorCode);
    } else {
      this.runLater(this.retryDelay, () => AgentMgr.Ins.connectLoginServer());
      this.retryDelay *= 2;
    }
  }

  /** Requests all game data again, as money, items and other values may have changed meanwhile. */
  private fetchGameData(): void {
    const done = (data: GetLoginGameCommonInfoR_LoginGame_S2C) => {
      if (data.err) {
        this.showDialog(data.err);
        return;
      }
      CommonModule.Ins.updatePlayerData(data);
      CommonModule.Ins.updateModuleData(data);
      this.close();
      // Checks for a new version, because its release may have interrupted the connection.
      void SDKMgr.Ins.checkRelease();
    };
    LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([done], (failure) => {
      if (failure === RequestFailure.Refused) this.showDialog();
      // The player already knows about a lost connection, so only a timeout is reported.
      else if (failure === RequestFailure.Timeout) GameMgr.Ins.reportConnectionLost();
    });
  }
}

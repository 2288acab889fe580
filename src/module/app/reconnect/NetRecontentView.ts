import { ErrorCodeLO } from '#config/tables/constant';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { GameMgr, type LossReason } from '#core/game/GameMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { CommonModule } from '../../common/CommonModule';

/** Seconds before the second attempt; each further pause is twice as long. */
const firstPause = 1;
/** Milliseconds without success after which the player is asked. */
const endurance = 30_000;
const reconnecting = '正在重新连接';
const mostDots = 4;
const unreachable = '网络连接失败，请确认您的网络环境良好后再重新连接';

/** Leads back into the game when its connection is gone: by itself at first, then it asks the player. */
@RefClass
export class NetRecontentView extends BasePanel<LossReason> {
  override skinName = 'resources/prefabs/view/net/net_recontect';
  override isClickMaskerToClose = false;
  private pause = firstPause;
  private lostAt = 0;
  private tip = reconnecting;
  private dots = 0;

  override addEvents(): void {
    const agent = AgentMgr.Ins;
    this.listen(agent, AgentEventType.LoginLoginSuccess, () => agent.connectGameServer());
    this.listen(agent, AgentEventType.LoginGameSuccess, this.fetchGameData);
    this.listen(agent, AgentEventType.LoginLoginError, this.onError);
    this.listen(agent, AgentEventType.LoginGameError, this.onError);
    this.every(0.4, this.showTip);
    this.onTap('btn_confirm', this.restart);
  }

  override updateView({ manualConnect, errorCode }: LossReason): void {
    this.tip = manualConnect ? `欢迎回来，${reconnecting}` : reconnecting;
    this.showTip();
    this.pause = firstPause;
    this.lostAt = clock.now();
    this.showPart('tipNode');
    // Two devices of one player would otherwise throw each other out for ever.
    if (errorCode) this.showDialog(errorCode);
    else AgentMgr.Ins.connectLoginServer();
  }

  /** Says what the server refuses, if it does. */
  showDialog(errorCode = 0): void {
    this.label('lb_dialog').string = ErrorCodeLO.get(errorCode)?.errorStr || unreachable;
    this.showPart('dialogNode');
  }

  /** The page may have to wait for the network, too. */
  restart(): void {
    this.showPart('tipNode');
    this.later(0.1, () => GameMgr.Ins.restart());
  }

  /** Moves even where the runner can't be loaded. */
  private showTip(): void {
    this.dots = (this.dots % mostDots) + 1;
    this.label('lb').string = this.tip + '·'.repeat(this.dots);
  }

  private showPart(shown: 'tipNode' | 'dialogNode'): void {
    for (const name of ['tipNode', 'dialogNode']) this.getElm(name)!.active = name === shown;
  }

  /** Whoever was refused has to sign in anew; a server that can't be reached may be there soon. */
  private onError(_type: AgentEventType, [{ errorCode }]: [{ errorCode: number }]): void {
    if (errorCode || clock.now() - this.lostAt > endurance) {
      this.showDialog(errorCode);
    } else {
      this.later(this.pause, () => AgentMgr.Ins.connectLoginServer());
      this.pause *= 2;
    }
  }

  /** Much may have changed meanwhile: money, items and whatever else only answers tell. */
  private fetchGameData(): void {
    const done = (data: GetLoginGameCommonInfoR_LoginGame_S2C) => {
      if (data.err) {
        this.showDialog(data.err);
        return;
      }
      CommonModule.Ins.updatePlayerData(data);
      CommonModule.Ins.updateModuleData(data);
      this.close();
      // The server may have been away because it got a new release.
      void SDKMgr.Ins.checkRelease();
    };
    LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([done], (failure) => {
      if (failure === RequestFailure.Refused) this.showDialog();
      // A lost line has been announced already.
      else if (failure === RequestFailure.Timeout) GameMgr.Ins.loseLine();
    });
  }
}

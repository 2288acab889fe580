import { AgentConfig } from '#core/agent/AgentConfig';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameMgr } from '#core/game/GameMgr';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { SDKMgrEvents } from '#core/sdk/SDKMgrEvents';
import { PopMgr } from '#core/tip/PopMgr';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { SocketStatusType } from '#extension/socket/SocketStatus';
import { UILayerType } from '#extension/view/layers';
import { SubView } from '#extension/view/SubView';
import { enterServer } from './enterServer';
import { LoginServersPanel } from './LoginServersPanel';
import { failureTextOf } from './loginStages';
import { NoticeBoardPanel, NoticeContentType } from './NoticeBoardPanel';
import { healthOf } from './serverHealth';
import { UserCenterView } from './UserCenterView';

/**
 * Options before entering the game, such as account and server. Shown if automatic login is off, or if the player has
 * to choose a server.
 */
export class LoginOptView extends SubView {
  override addEvents(): void {
    this.onButtonTap('gp_start', this.start);
    this.onButtonTap('user_btn', this.switchAccount);
    this.onButtonTap('notice_btn', () =>
      UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.Notice }),
    );
    this.onButtonTap('fix_btn', () => GameMgr.Ins.restart());
    this.onButtonTap('server_btn', () => UIMgr.Ins.open(LoginServersPanel, UILayerType.View));
    this.listen(AgentMgr.Ins, AgentEventType.GetLastLoginAccountInfoSuccess, this.showServer);
    this.listen(AgentMgr.Ins, AgentEventType.SelectServerChanged, this.showServer);
    this.listen(LoginMgr.Ins, LoginMgrEventType.StageChanged, this.stageChanged);
    this.listen(SDKMgr.Ins, SDKMgrEvents.SdkLoginFaild, this._onSdkLoginFaildHandler);
    this.watchGuideToggle();
    this.blinkHint();
    this.stageChanged();
    this.showServer();
  }

  private onButtonTap(name: string, handler: () => void): void {
    this.listen(this.ResBase.requireComponent(name, GameButton), BtnEventType.OnTouchTap, handler);
  }

  private start(): void {
    const isSignedIn = AgentMgr.Ins.loginStatus >= SocketStatusType.PHP_LOGIN_SUCCESS;
    if (isSignedIn && !failureTextOf(LoginMgr.Ins.loginStageType)) enterServer();
    else LoginMgr.Ins.continueLogin();
  }

  private switchAccount(): void {
    if (AgentConfig.Ins.useThirdSystem) SDKMgr.Ins.sdk.login();
    else UIMgr.Ins.open(UserCenterView, UILayerType.View);
  }

  private showServer(): void {
    const server = AgentMgr.Ins.selectServer;
    const { text, icon, color } = healthOf(server?.s_healthStatus ?? 0);
    this.ResBase.requireComponent('lb_server', Label).string = server
      ? `${server.area} ${server.list_name}`
      : '正在拉取';
    this.ResBase.requireComponent('img_state', GameSprite).source = icon;
    const state = this.ResBase.requireComponent('lb_state', Label);
    state.string = text;
    state.color = color;
    this.ResBase.requireNode('state').active = text !== '';
  }

  /** Shows why the login has failed, or asks for a tap to start. */
  private stageChanged(): void {
    const hint = this.ResBase.requireComponent('hint', Label);
    hint.string = failureTextOf(LoginMgr.Ins.loginStageType) ?? '点击屏幕开始游戏';
  }

  private _onSdkLoginFaildHandler(_type: SDKMgrEvents, [message]: [string]): void {
    PopMgr.Ins.show(message);
  }

  private watchGuideToggle(): void {
    const toggle = this.ResBase.requireComponent('guide_btn', Toggle);
    toggle.isChecked = !LoginMgr.Ins.isGuideDisabled;
    this.listen(toggle.node, TOGGLED_EVENT, () => {
      LoginMgr.Ins.isGuideDisabled = !toggle.isChecked;
    });
  }

  private blinkHint(): void {
    const hint = this.ResBase.requireNode('hint');
    const animation = tween(hint)
      .repeatForever(
        tween(hint)
          .to(0.8, { opacity: 90 }, { easing: 'inOutSine' })
          .to(0.8, { opacity: 255 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => animation.stop());
  }
}

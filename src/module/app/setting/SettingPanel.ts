import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ConfigParser } from '#config/ConfigParser';
import { AgentConfig } from '#core/agent/AgentConfig';
import { askForAccountAfterRestart } from '#core/agent/restartChoices';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { NoticeBoardPanel, NoticeContentType } from '../login/NoticeBoardPanel';
import { SettingModule, SettingModuleEventType } from './SettingModule';

const SWITCH_STYLES = {
  on: { text: '开', side: 1, knobColor: 0xa8ff94, ground: 'player/ui/sz_img_anjiandi2.png' },
  off: { text: '关', side: -1, knobColor: 0xffffff, ground: 'player/ui/sz_img_anjiandi.png' },
};
/** Distance of text and knob from the middle of a switch. */
const KNOB_OFFSET = 30;

/** Seconds without a touch before power saving starts. */
const IDLE_TIMES = [
  { index: 600, text: '10分钟' },
  { index: 1200, text: '20分钟' },
  { index: 1800, text: '30分钟' },
  { index: 0, text: '永不' },
];
const TEST_CHANNELS = ['test', 'test2'];

/** Panel for the settings of this device. */
@RefClass
export class SettingPanel extends BasePanel {
  override readonly skinName = 'player/prefabs/settingPanel';

  override addEvents(): void {
    const settings = SettingModule.Ins;
    const tapHandlers = {
      btn_close: this.close,
      gp_music: this.onBtnMusicTap,
      gp_effect: this.onBtnEffectTap,
      gp_shake: this.onBtnShakeTap,
      btn_userAgreement: this.showUserAgreement,
      btn_privacyAgreement: this.showPrivacyAgreement,
      btn_switchAccount: this.switchAccount,
      btn_announcement: this._onBtnAnnouncementTap,
    };
    for (const [name, handler] of Object.entries(tapHandlers)) {
      this.onTap(name, handler);
    }
    this.listen(settings, SettingModuleEventType.BgmEnableUpdate, this.bgmEnableUpdate);
    this.listen(settings, SettingModuleEventType.SoundEnableUpdate, this.soundEnableUpdate);
    this.listen(settings, SettingModuleEventType.ShakeEnableUpdate, this.shakeEnableUpdate);
    this.listen(settings, SettingModuleEventType.PowerSaveIdleTimeUpdate, this.powerSaveIdleTimeUpdate);
  }

  override updateView(): void {
    const power = this.component('gp_power', TabBarComponent);
    power.onItemSelectCallback = (seconds) => {
      SettingModule.Ins.powerSaveIdleTime = seconds;
    };
    power.setData(IDLE_TIMES);
    this.bgmEnableUpdate();
    this.soundEnableUpdate();
    this.shakeEnableUpdate();
    this.powerSaveIdleTimeUpdate();
    this.node('btn_switchAccount').active = !AgentConfig.Ins.useThirdSystem;
    this.node('btn_announcement').active = JumpMgr.Ins.hasTarget('AnnouncementPanel');
    const { version, branch } = ConfigParser;
    this.label('lb_ver1').string = `版本 ${[AgentConfig.Ins.packageVer, version, branch].filter(Boolean).join('.')}`;
  }

  onBtnMusicTap(): void {
    SettingModule.Ins.bgmEnable = !SettingModule.Ins.bgmEnable;
  }

  onBtnEffectTap(): void {
    SettingModule.Ins.soundEnable = !SettingModule.Ins.soundEnable;
  }

  onBtnShakeTap(): void {
    SettingModule.Ins.shakeEnable = !SettingModule.Ins.shakeEnable;
  }

  bgmEnableUpdate(): void {
    this.drawSwitch('gp_music', SettingModule.Ins.bgmEnable);
  }

  soundEnableUpdate(): void {
    this.drawSwitch('gp_effect', SettingModule.Ins.soundEnable);
  }

  shakeEnableUpdate(): void {
    this.drawSwitch('gp_shake', SettingModule.Ins.shakeEnable);
  }

  powerSaveIdleTimeUpdate(): void {
    this.component('gp_power', TabBarComponent).setIndex(SettingModule.Ins.powerSaveIdleTime, false);
  }

  _onBtnAnnouncementTap(): void {
    JumpMgr.Ins.jumpTo('AnnouncementPanel');
  }

  /** Opens the developer console on test channels. */
  onLbPrivacyAgreementTap(): void {
    if (TEST_CHANNELS.includes(AgentConfig.Ins.AGENT_CODE)) UIMgr.Ins.openByName('GMButton', UILayerType.GM);
  }

  private drawSwitch(name: string, isOn: boolean): void {
    const { text, side, knobColor, ground } = isOn ? SWITCH_STYLES.on : SWITCH_STYLES.off;
    const [background, knob, state] = this.node(name).children;
    background.getComponent(GameSprite)!.source = ground;
    this.node(`${name}_on`).active = isOn;
    this.node(`${name}_off`).active = !isOn;
    knob.x = -side * KNOB_OFFSET;
    knob.color = knobColor;
    state.x = side * KNOB_OFFSET;
    state.getComponent(Label)!.string = text;
  }

  private showUserAgreement(): void {
    UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.UserProto });
  }

  private showPrivacyAgreement(): void {
    UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.PrivacyProto });
    this.onLbPrivacyAgreementTap();
  }

  /** Restarts the game, which then asks for an account. */
  private switchAccount(): void {
    askForAccountAfterRestart();
    GameMgr.Ins.restart();
  }
}

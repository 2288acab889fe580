import { CLIENT_TYPE, type ON_SHOW_DATA_TYPE } from '#define/Client';
import { PerformType } from '#define/PerformType';
import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { SocketHost } from '#extension/socket/SocketMgr';
import { SocketStatusType } from '#extension/socket/SocketStatus';
import { AgentConfig } from '../agent/AgentConfig';
import { AgentMgr } from '../agent/AgentMgr';
import { GameHooks } from '../agent/GameHooks';
import { LoginStageType } from '../agent/LoginStageType';
import { parseBoolean } from '../agent/parseSwitches';
import { JumpMgr } from '../jump/JumpMgr';
import { BaseSDK } from './BaseSDK';
import { DeviceUtils } from './DeviceUtils';
import { H5Sdk } from './H5Sdk';
import { NativeSdk } from './NativeSdk';
import { QqzonesSdk } from './QqzonesSdk';
import { Reports } from './Reports';
import type { ReportType } from './ReportType';
import { CmdType, type HostEvents, type HostRecord, SDKMgrEvents } from './SDKMgrEvents';
import { WechatXYXSdk } from './WechatXYXSdk';

const MAX_RETRIES = 3;

/** The only connection between the game and its host: a web page, a native app or a mini-game host. */
@RefClass
export class SDKMgr extends Listener<HostEvents> implements SocketHost {
  static get Ins(): SDKMgr {
    return singleton(SDKMgr);
  }

  readonly globalIAPRate = 1;
  readonly globalIAPSuffix = '元';
  readonly globalIAPIcon = '';
  readonly isCloseIAPByAgent = false;
  /** Whether payments are blocked, because the host's login reported that this user must not pay. */
  blockRechargeFromThirdSdk = false;
  /** Data from the host's login that is sent back with each order. */
  getOrderExt: Record<string, unknown> = {};

  /** Parameters of the link that opened the game, by their purpose. The host's adapter sets them. */
  readonly onShowQuery: { [kind in ON_SHOW_DATA_TYPE]?: { readonly friendId?: unknown } } = {};

  private adapter: BaseSDK | undefined;
  private readonly switchValues = new Map<PerformType, unknown>();
  private readonly reports = new Reports();
  private loginRetries = MAX_RETRIES;
  private onInit: (() => void) | undefined;

  get globalIAPSuffixLen(): number {
    return this.globalIAPSuffix.length;
  }

  get sdk(): BaseSDK {
    this.adapter ??= new (getAdapterClass(AgentConfig.Ins.clientType))();
    return this.adapter;
  }

  sdkInit(callback: () => void): void {
    this.log('初始化SDK');
    this.onInit = callback;
    this.sdk.init(this);
  }

  /** Handles all callbacks of the host, by name. */
  jscb(name: string, data: HostRecord): void {
    if (name === 'loginCB') this.onLogin(data);
    else if (name === 'buyCB') this.dispatchEvent(SDKMgrEvents.PayCB, data);
    else if (name === 'logoutCB') this.dispatchEvent(SDKMgrEvents.LogoutCB, data);
    else if (name === 'onXyxStatusCB') this.dispatchEvent(SDKMgrEvents.XYXCB, data);
    else if (name === 'initCB') {
      this.log('初始化SDK完成');
      const { onInit } = this;
      this.onInit = undefined;
      onInit?.();
    }
  }

  /**
   * Returns the value of a switch, or the default if the value is missing or false. The values 0, '' and null are
   * returned as they are.
   */
  getPerformConfig(type: PerformType, defaultValue?: unknown): unknown {
    const value = this.findSwitch(type);
    return value === undefined || value === false ? defaultValue : value;
  }

  /**
   * Whether a switch is on. The default is only used if the value is missing. Unlike in `getPerformConfig`, false isn't
   * replaced by the default.
   */
  isSwitchOn(type: PerformType, defaultValue?: boolean): boolean {
    return parseBoolean(this.findSwitch(type), defaultValue);
  }

  clearCache(): void {
    this.switchValues.clear();
  }

  isModuleBlock(moduleId: number): boolean {
    const blockedModules = this.getPerformConfig(PerformType.BlockModules);
    return Array.isArray(blockedModules) && blockedModules.includes(moduleId);
  }

  /**
   * Sends the player's progress to the host, which shows it to the player's friends. `previousName` is only given after
   * the player's name has changed.
   */
  SaveOpenContextData(previousName?: string): void {
    this.sdk.cmd({ type: CmdType.SaveOpenContextData, data: { ...GameHooks.Ins.readOpenData(), previousName } });
  }

  onVersionUpdate(): void {
    JumpMgr.Ins.jumpTo('ForceUpdateView');
  }

  /** Returns whether the server has a newer release, and asks the player to restart the game if so. */
  async checkRelease(): Promise<boolean> {
    const isOutdated = await this.sdk.isOutdated();
    if (isOutdated) this.onVersionUpdate();
    return isOutdated;
  }

  /** Reports to the host and the publisher that the player has reached a milestone. */
  nodeRecord(point: ReportType, extra?: string | number): void {
    this.reports.nodeRecord(point, extra);
  }

  customReportError(title: string, text: string): void {
    this.reports.reportError(title, text);
  }

  /** Reports errors that were thrown, both caught and uncaught ones. */
  startWatchError(): void {
    this.sdk.startWatchError((message, source, line, column, stack) =>
      this.reports.reportThrown(message, stack || `${source}:${line}:${column}`),
    );
    Log.watchThrown((error) => this.reports.reportThrown(String(error), error.stack ?? ''));
  }

  stopErrorReports(): void {
    Log.watchThrown(null);
  }

  /** Forgets which once-only reports have been sent, because they have to be sent again for the next player. */
  clear(): void {
    this.reports.clear();
  }

  /** Key that signs requests to the game server, or '' if the host has switched signing off. */
  getSignKey(): string {
    return this.isSwitchOn(PerformType.CloseSocketSign) ? '' : AgentMgr.Ins.loginKey;
  }

  private onLogin(data: HostRecord): void {
    if (!data.err) {
      this.loginRetries = MAX_RETRIES;
      AgentMgr.Ins.loginStatus = SocketStatusType.SDK_LOGIN_SUCCESS;
      this.dispatchEvent(SDKMgrEvents.LoginCB, data);
    } else if (this.loginRetries > 0) {
      this.loginRetries--;
      this.logError('sdk失败，再次请求登录');
      this.sdk.login();
    } else {
      this.loginRetries = MAX_RETRIES;
      GameHooks.Ins.setLoginStage(LoginStageType.LoadingSdkFaild);
      this.dispatchEvent(SDKMgrEvents.SdkLoginFaild, data.errMsg ?? String(data.err));
    }
  }

  private findSwitch(type: PerformType): unknown {
    if (type === PerformType.BlockRecharge || !this.switchValues.has(type))
      this.switchValues.set(type, this.readSwitch(type));
    return this.switchValues.get(type);
  }

  private readSwitch(type: PerformType): unknown {
    const entry = AgentConfig.Ins.checkConfig[PerformType[type]];
    if (type === PerformType.BlockRecharge) return this.blockRechargeFromThirdSdk || getValueForThisSystem(entry);
    return SWITCHES_BY_SYSTEM.includes(type) ? getValueForThisSystem(entry) : entry;
  }
}

const SWITCHES_BY_SYSTEM = [PerformType.FrameRate, PerformType.IosUrlRecharge];

function getValueForThisSystem(entry: unknown): unknown {
  return entry instanceof Object ? Reflect.get(entry, DeviceUtils.Ins.getOsCode()) : undefined;
}

function getAdapterClass(clientType: number): ConcreteClass<BaseSDK> {
  switch (clientType) {
    case CLIENT_TYPE.H5:
      return H5Sdk;
    case CLIENT_TYPE.Native:
    case CLIENT_TYPE.Android:
      return NativeSdk;
    case CLIENT_TYPE.Xyx:
      return WechatXYXSdk;
    case CLIENT_TYPE.Qqzone:
      return QqzonesSdk;
    default:
      return BaseSDK;
  }
}

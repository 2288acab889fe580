import { RefClass } from '#engine/base/ClassUtils';
import { designHeight } from '#engine/frame/designSize';
import { engine } from '#engine/frame/Engine';
import { singleton } from '#extension/base/singleton';
import { NativeCaller } from '#extension/native/NativeCaller';
import { SDKMgr } from './SDKMgr';
import { findBrowser, findSystem } from './userAgent';

/** What kind of device and host the game runs on, and what of the screen it has to keep clear. */
@RefClass
export class DeviceUtils {
  static get Ins(): DeviceUtils {
    return singleton(DeviceUtils);
  }

  /** What a mini-game host lays over the top, in design pixels. */
  readonly xyxBarHeight = 80;

  get IsNative(): boolean {
    return NativeCaller.isPresent;
  }

  get IsPC(): boolean {
    return !['Android', 'iOS'].includes(this.getOs());
  }

  get IsXyx(): boolean {
    return globalThis.xyxPlatform !== undefined;
  }

  getOs(): string {
    return findSystem();
  }

  /** The number by which services and switches know the system. */
  getOsCode(): number {
    return SDKMgr.Ins.sdk.getOsCode();
  }

  getBrowser(): string {
    return findBrowser();
  }

  get deviceId(): string {
    return SDKMgr.Ins.sdk.getDeviceId();
  }

  /** Shrinks what would not fit on a low screen. */
  get additionScale(): number {
    return Math.min(1, engine.viewport.height / designHeight);
  }

  get statusBarHeight(): number {
    return engine.viewport.safeTop;
  }

  /** Keeps clear of a mini-game host's own bar too. */
  get statusBarHeight02(): number {
    return Math.max(this.statusBarHeight, this.IsXyx ? this.xyxBarHeight : 0);
  }

  get statusBottomHeight(): number {
    return engine.viewport.safeBottom;
  }
}

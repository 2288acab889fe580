import { RefClass } from '#engine/base/ClassUtils';
import { DESIGN_HEIGHT } from '#engine/frame/designSize';
import { engine } from '#engine/frame/Engine';
import { singleton } from '#extension/base/singleton';
import { NativeCaller } from '#extension/native/NativeCaller';
import { SDKMgr } from './SDKMgr';
import { findBrowser, findSystem } from './userAgent';

/** Information about the device, the host, and the parts of the screen that must stay free. */
@RefClass
export class DeviceUtils {
  static get Ins(): DeviceUtils {
    return singleton(DeviceUtils);
  }

  /** Height of the bar that a mini-game host shows at the top, in design pixels. */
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

  /** Id of the operating system in requests and switches. */
  getOsCode(): number {
    return SDKMgr.Ins.sdk.getOsCode();
  }

  getBrowser(): string {
    return findBrowser();
  }

  get deviceId(): string {
    return SDKMgr.Ins.sdk.getDeviceId();
  }

  /** Scale at which content fits on a screen that is less high than the design. At most 1. */
  get additionScale(): number {
    return Math.min(1, engine.viewport.height / DESIGN_HEIGHT);
  }

  get statusBarHeight(): number {
    return engine.viewport.safeTop;
  }

  /** Height of the status bar, or of a mini-game host's own bar if that is higher. */
  get statusBarHeight02(): number {
    return Math.max(this.statusBarHeight, this.IsXyx ? this.xyxBarHeight : 0);
  }

  get statusBottomHeight(): number {
    return engine.viewport.safeBottom;
  }
}

/** By this the native package brings its scripts and resources up to date. The native shell provides it. */
export interface NativeUpdater {
  /** Of the installed scripts. */
  readonly jsVersion: string;
  /** Of the installed resources. */
  readonly version: string;
  readonly isOnMobileData: boolean;
  /** `onProgress` gets bytes, `onEnd` an error when the download failed. */
  download(version: string, onProgress: (loaded: number, total: number) => void, onEnd: (error?: string) => void): void;
}

declare global {
  var nativeUpdater: NativeUpdater | undefined;
}

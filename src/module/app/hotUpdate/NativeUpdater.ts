/** Updates the scripts and resources of the native package. Provided by the native shell. */
export interface NativeUpdater {
  /** Version of the installed scripts. */
  readonly jsVersion: string;
  /** Version of the installed resources. */
  readonly version: string;
  readonly isOnMobileData: boolean;
  /**
   * Downloads a version of the resources. `onProgress` gets the numbers of loaded and total bytes. `onEnd` gets an
   * error if the download has failed.
   */
  download(version: string, onProgress: (loaded: number, total: number) => void, onEnd: (error?: string) => void): void;
}

declare global {
  var nativeUpdater: NativeUpdater | undefined;
}

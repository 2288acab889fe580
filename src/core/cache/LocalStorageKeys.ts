/** Storage keys that several modules use. */
export enum LocalStorageKeys {
  EliteArenaOpenTips = 'EliteArenaOpenTips',
}

export enum LocalStorageModuleEventType {
  /** The values of the signed-in player can be read now. */
  Loaded,
}

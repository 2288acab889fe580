/** Keys that several modules use. */
export enum LocalStorageKeys {
  EliteArenaOpenTips = 'EliteArenaOpenTips',
}

export enum LocalStorageModuleEventType {
  /** The values of the player who signed in can be read. */
  Loaded,
}

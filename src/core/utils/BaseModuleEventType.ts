/** Events of modules that only report that their data has changed. */
export enum BaseModuleEventType {
  Update,
}

/** Events of modules that have only one. */
export enum BaseModuleEventType {
  Update,
}

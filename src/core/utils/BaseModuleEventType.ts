/** Event with which a module reports that its data has changed. */
export enum BaseModuleEventType {
  Update,
}

/** For modules with one event. */
export enum BaseModuleEventType {
  Update,
}

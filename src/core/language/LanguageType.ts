/** Languages of the client. The settings store the numbers. */
export enum LanguageType {
  Default,
  Chinese,
}

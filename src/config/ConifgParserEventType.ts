export enum ConifgParserEventType {
  Start = 0,
  ReadTabelError = 1,
  Complete = 2,
}

/** What the last `parse` call of a table did. */
export class ConfigParserOutVo {
  /** Its work, in weight units. */
  doRow = 0;
  /** The rows it read. */
  doCount = 0;
}

/** Result of a table's last `parse` call. */
export class ConfigParserOutVo {
  /** Work done, in weight units. */
  doRow = 0;
  /** Number of rows read. */
  doCount = 0;
}

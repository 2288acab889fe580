import { SERVER_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads what the server alone goes by; clients never load it. */
export class ServerConfigParser extends TableParser {
  constructor() {
    super('server_config', SERVER_TABLES);
  }
}

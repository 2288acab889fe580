import { SERVER_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads the asset with tables for the server. Clients never load it. */
export class ServerConfigParser extends TableParser {
  constructor() {
    super('server_config', SERVER_TABLES);
  }
}

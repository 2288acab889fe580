import { MAIN_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads the main asset, with all tables but those of the preload asset. */
export class ConfigParser extends TableParser {
  constructor() {
    super('config', MAIN_TABLES);
  }
}

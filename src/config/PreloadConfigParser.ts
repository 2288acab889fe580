import { PRELOAD_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads the small asset with the tables for the login screens. */
export class PreloadConfigParser extends TableParser {
  constructor() {
    super('preload_config', PRELOAD_TABLES);
  }
}

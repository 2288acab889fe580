import { PRELOAD_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads the small asset that the login screens need. */
export class PreloadConfigParser extends TableParser {
  constructor() {
    super('preload_config', PRELOAD_TABLES);
  }
}

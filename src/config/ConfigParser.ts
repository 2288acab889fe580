import { MAIN_TABLES } from './assetTables';
import { TableParser } from './TableParser';

/** Reads the main asset, which contains all client tables except those of the preload asset. */
export class ConfigParser extends TableParser {
  constructor() {
    super('config', MAIN_TABLES);
  }
}

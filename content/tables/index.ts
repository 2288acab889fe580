import { type TableRows, writeAsset } from '#config/AssetWriter';
import { MAIN_TABLES, PRELOAD_TABLES } from '#config/assetTables';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import type { ContentFile, PictureExists } from '../build/Made';
import { CAMPAIGN_TABLES } from './campaign';
import { checkRows } from './check';
import { PRELOAD_ROWS } from './constants';
import { GEAR_TABLES } from './gear';
import { GUILD_TABLES } from './guild';
import { HERO_TABLES } from './heroes';
import { ITEM_TABLES } from './items';
import { LOOK_TABLES } from './looks';
import { MODULE_TABLES } from './modules';
import { PLAYER_TABLES } from './player';
import { SHOP_TABLES } from './shops';
import { SKILL_TABLES } from './skills';
import { SUMMONER_TABLES } from './summoner';
import { TEXT_TABLES } from './texts';
import { VIP_TABLES } from './vip';
import { WAY_TABLES } from './ways';

export const MAIN_ROWS: readonly TableRows[] = [
  ...CAMPAIGN_TABLES,
  ...GEAR_TABLES,
  ...GUILD_TABLES,
  ...HERO_TABLES,
  ...ITEM_TABLES,
  ...LOOK_TABLES,
  ...MODULE_TABLES,
  ...PLAYER_TABLES,
  ...SHOP_TABLES,
  ...SKILL_TABLES,
  ...SUMMONER_TABLES,
  ...TEXT_TABLES,
  ...VIP_TABLES,
  ...WAY_TABLES,
];

const VERSION = 1;
const BRANCH = 'sample';

/** The two table assets, packed as the client expects them. */
export const tableFiles = (): ContentFile[] => [
  {
    path: 'login/config/preload_config.bin',
    data: packQuickLZ(writeAsset(PRELOAD_TABLES, PRELOAD_ROWS, VERSION, BRANCH)),
  },
  {
    path: 'resources/config/config.bin',
    data: packQuickLZ(writeAsset(MAIN_TABLES, MAIN_ROWS, VERSION, BRANCH)),
  },
];

export const checkTables = (pictureExists: PictureExists): string[] => checkRows(MAIN_ROWS, pictureExists);

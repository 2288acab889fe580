import { ConfigParser } from '#config/ConfigParser';
import { ConifgParserEventType } from '#config/ConifgParserEventType';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import { ErrorCodeLO } from '#config/tables/constant';
import { ResChangeLO } from '#config/tables/item';
import { BytesAsset } from '#engine/assets/basicAssets';
import { type LoadCallback, ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { ReportType } from '../sdk/ReportType';
import { SDKMgr } from '../sdk/SDKMgr';
import { AgentConfig } from './AgentConfig';
import { GameHooks } from './GameHooks';
import { HostType } from './HostType';
import { LoginStageType } from './LoginStageType';
import { fetchTables, unpackTables } from './tableFile';

// Last table in the file with the tables for the login. Once this table has been read, the file isn't loaded again.
// `lastMainTable` is the last table in the file with all other tables.
const lastPreloadTable = ErrorCodeLO;
const lastMainTable = ResChangeLO;
/** Set while the main tables are being read, which takes several frames. */
let mainTablesPromise: Promise<boolean> | undefined;

/** Reads the tables that the login screens need. On failure it sets the login stage and returns false. */
export async function loadPreloadTables(): Promise<boolean> {
  if (!lastPreloadTable.isRead) {
    SDKMgr.Ins.nodeRecord(ReportType.LoadPreConfig);
    const asset = await fetchTables((done) =>
      ResourceManager.sInstance.load('login/config/preload_config', BytesAsset, done),
    );
    if (asset) {
      SDKMgr.Ins.nodeRecord(ReportType.LoadPreConfigDone);
      parsePreloadTables(asset);
    }
  }
  if (lastPreloadTable.isRead) SDKMgr.Ins.nodeRecord(ReportType.ParsePreConfigDone);
  else GameHooks.Ins.setLoginStage(LoginStageType.LoadPreLoadConfigFaild);
  return lastPreloadTable.isRead;
}

/** Starts to load the main tables while the player signs in. Reading them takes several frames. */
export async function prepareMainTables(): Promise<void> {
  const asset = lastMainTable.isRead ? null : await fetchTables(requestMainTables);
  if (asset) await parseMainTables(asset);
}

/**
 * Loads and reads the main tables, unless they have been read already. Returns false on failure. Also sets the login
 * stages and sends the reports for this part of the login.
 */
export async function loadMainTables(): Promise<boolean> {
  GameHooks.Ins.setLoginStage(LoginStageType.LoadConfig);
  SDKMgr.Ins.nodeRecord(ReportType.LoadConfig);
  if (!lastMainTable.isRead) {
    const asset = await fetchTables(requestMainTables);
    if (asset) {
      SDKMgr.Ins.nodeRecord(ReportType.LoadConfigDone);
      GameHooks.Ins.setLoginStage(LoginStageType.ConfigParsing);
      await parseMainTables(asset);
    }
  }
  if (!lastMainTable.isRead) GameHooks.Ins.setLoginStage(LoginStageType.LoadConfigFaild);
  return lastMainTable.isRead;
}

export function parsePreloadTables(asset: BytesAsset): boolean {
  const reader = lastPreloadTable.isRead ? null : unpackTables(asset, 'preload_config');
  if (reader) new PreloadConfigParser().writeBinaryDataImmediately(reader);
  return lastPreloadTable.isRead;
}

/** Reads the main tables over several frames. A higher `budget` reads more per frame. */
export function parseMainTables(asset: BytesAsset, budget?: number): Promise<boolean> {
  if (lastMainTable.isRead) return Promise.resolve(true);
  mainTablesPromise ??= new Promise((done) => {
    const reader = unpackTables(asset, 'config');
    if (!reader) {
      done(false);
      return;
    }
    SDKMgr.Ins.nodeRecord(ReportType.LoadConfigZipDone);
    const parser = new ConfigParser();
    parser.addListener(ConifgParserEventType.ReadTabelError, () => {
      SDKMgr.Ins.nodeRecord(ReportType.ParseConfigReadTabelError);
      done(false);
    });
    parser.writeBinaryData(reader, () => done(true), budget);
  });
  return mainTablesPromise;
}

function requestMainTables(done: LoadCallback<BytesAsset>): number {
  const { configVer } = AgentConfig.Ins;
  if (!configVer) return ResourceManager.sInstance.load(ResPathUtils.getConfigPath('config'), BytesAsset, done);
  const host = AgentConfig.Ins.getHost(HostType.Resource).replace(/\/$/, '');
  const address = `${host}/config/config.${configVer}.bin`;
  return ResourceManager.sInstance.loadRemote(address, { ext: '.bin' }, done);
}

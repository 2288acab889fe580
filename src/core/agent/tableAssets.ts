import { ConfigParser } from '#config/ConfigParser';
import { ConifgParserEventType } from '#config/ConifgParserEventType';
import { PreloadConfigParser } from '#config/PreloadConfigParser';
import { BytesAsset } from '#engine/assets/plain';
import { LogMgr } from '#extension/event/LogMgr';
import { AssetUtils, type LoadCallback, ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { QuickLZ } from '#extension/stream/QuickLZ';
import { ReportType } from '../sdk/ReportType';
import { SDKMgr } from '../sdk/SDKMgr';
import { AgentConfig } from './AgentConfig';
import { GameLinks } from './GameLinks';
import { HostType } from './HostType';
import { LoginStageType } from './LoginStageType';

const TRIES = 3;

// Tables keep their rows for the whole run, so each asset is read once, however often it is asked for.
let preload: boolean | undefined;
let main: Promise<boolean> | undefined;

/** Fills the tables that the login screens need. Gives false when that failed, after the stage that says so. */
export async function loadPreloadTables(): Promise<boolean> {
  if (preload === undefined) {
    SDKMgr.Ins.nodeRecord(ReportType.LoadPreConfig);
    const asset = await load((done) =>
      ResourceManager.sInstance.load('login/config/preload_config', BytesAsset, done),
    );
    if (asset) {
      SDKMgr.Ins.nodeRecord(ReportType.LoadPreConfigDone);
      parsePreload(asset);
    }
  }
  if (preload) SDKMgr.Ins.nodeRecord(ReportType.ParsePreConfigDone);
  else GameLinks.Ins.setLoginStage(LoginStageType.LoadPreLoadConfigFaild);
  return preload ?? false;
}

/** Fills all other tables, over several frames. Sets the stages and reports the points from `LoadConfig` on. */
export async function loadMainTables(): Promise<boolean> {
  GameLinks.Ins.setLoginStage(LoginStageType.LoadConfig);
  SDKMgr.Ins.nodeRecord(ReportType.LoadConfig);
  if (!main) {
    const asset = await load(loadMainAsset);
    if (asset) {
      SDKMgr.Ins.nodeRecord(ReportType.LoadConfigDone);
      parseMain(asset);
    }
  }
  const isRead = (await main) ?? false;
  if (!isRead) GameLinks.Ins.setLoginStage(LoginStageType.LoadConfigFaild);
  return isRead;
}

export function parsePreload(asset: BytesAsset): boolean {
  preload ??= attempt(() => new PreloadConfigParser().writeBinaryDataImmediately(open(asset, 'preload_config')));
  return preload ?? false;
}

/** Reads more in a frame the higher the budget is. */
export function parseMain(asset: BytesAsset, budget?: number): Promise<boolean> {
  main ??= new Promise((done) => {
    const parser = new ConfigParser();
    parser.addListener(ConifgParserEventType.ReadTabelError, () => {
      SDKMgr.Ins.nodeRecord(ReportType.ParseConfigReadTabelError);
      done(false);
    });
    const isOpen = attempt(() => {
      GameLinks.Ins.setLoginStage(LoginStageType.LoadConfigZip);
      const reader = open(asset, 'config');
      SDKMgr.Ins.nodeRecord(ReportType.LoadConfigZipDone);
      GameLinks.Ins.setLoginStage(LoginStageType.ConfigParsingInit);
      parser.writeBinaryData(reader, () => done(true), budget);
      GameLinks.Ins.setLoginStage(LoginStageType.ConfigParsing);
      return true;
    });
    if (!isOpen) done(false);
  });
  return main;
}

const loadMainAsset = (done: LoadCallback<BytesAsset>): number => {
  const { configVer } = AgentConfig.Ins;
  if (!configVer) return ResourceManager.sInstance.load(ResPathUtils.getConfigPath('config'), BytesAsset, done);
  const address = `${AgentConfig.Ins.getHost(HostType.Resource)}/config/config.${configVer}.bin`;
  return ResourceManager.sInstance.loadRemote(address, { ext: '.bin' }, done);
};

async function load(request: (done: LoadCallback<BytesAsset>) => number): Promise<BytesAsset | null> {
  for (let i = 0; i < TRIES; i++) {
    const asset = await new Promise<BytesAsset | null>((done) => request((_, loaded) => done(loaded)));
    if (asset) return asset;
  }
  return null;
}

function open(asset: BytesAsset, name: string): BinaryReader {
  const reader = new BinaryReader().init(QuickLZ.decompress(AssetUtils.getBytes(asset)));
  LogMgr.log('ConfigLoader 加载:', name);
  return reader;
}

function attempt(read: () => boolean): boolean {
  try {
    return read();
  } catch (error) {
    LogMgr.logError('A table asset is damaged:', error);
    return false;
  }
}

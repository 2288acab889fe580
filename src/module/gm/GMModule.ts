import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';

export enum GMEventType {
  CollectionUpdate = 0,
}

const COLLECTION_KEY = 'gmCollection';

/** Favourite commands until the player changes them. */
const DEFAULT_FAVOURITES = ['增加资源', '挂机跳关', '完成指定任务', '开启战斗跳过', '模拟掉线', '加速'];

/** The developer console: whether it is available, and its favourite commands. */
@RefClass
export class GMModule extends BaseModule<Events<GMEventType>> {
  static get Ins(): GMModule {
    return singleton(GMModule);
  }

  checkOpen(): boolean {
    return SDKMgr.Ins.isSwitchOn(PerformType.OpenGM);
  }

  /** Names of the favourite commands. */
  get collection(): readonly string[] {
    return UserCacheMgr.Ins.getData<string[]>(COLLECTION_KEY) ?? DEFAULT_FAVOURITES;
  }

  /** Adds a command to the favourites, or removes it. */
  collect(name: string): void {
    const others = this.collection.filter((each) => each !== name);
    UserCacheMgr.Ins.saveData(COLLECTION_KEY, others.length < this.collection.length ? others : [...others, name]);
    this.dispatchEvent(GMEventType.CollectionUpdate);
  }
}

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

const COLLECTION = 'gmCollection';

/** What everybody needs, until somebody chooses for himself. */
const EVERYDAY = ['增加资源', '挂机跳关', '完成指定任务', '开启战斗跳过', '模拟掉线', '加速'];

/** The builders' console: whether there is one, and which of its commands are favourites. */
@RefClass
export class GMModule extends BaseModule<Events<GMEventType>> {
  static get Ins(): GMModule {
    return singleton(GMModule);
  }

  checkOpen(): boolean {
    return SDKMgr.Ins.isOn(PerformType.OpenGM);
  }

  /** By the labels of their rows. */
  get collection(): readonly string[] {
    return UserCacheMgr.Ins.getData<string[]>(COLLECTION) ?? EVERYDAY;
  }

  /** Adds a command to the favourites, or takes it from there. */
  collect(name: string): void {
    const rest = this.collection.filter((each) => each !== name);
    UserCacheMgr.Ins.saveData(COLLECTION, rest.length < this.collection.length ? rest : [...rest, name]);
    this.dispatchEvent(GMEventType.CollectionUpdate);
  }
}

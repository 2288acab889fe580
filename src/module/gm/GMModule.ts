import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';

export enum GMEventType {
  CollectionUpdate = 0,
}

const COLLECTION = 'gmCollection';

/** The builders' console: whether there is one, and which of its commands are favourites. */
@RefClass
export class GMModule extends BaseModule<Events<GMEventType>> {
  static get Ins(): GMModule {
    return singleton(GMModule);
  }

  checkOpen(): boolean {
    return SDKMgr.Ins.getPerformConfig(PerformType.OpenGM, 0) === 1;
  }

  /** By the labels of their rows. */
  get collection(): readonly string[] {
    return UserCacheMgr.Ins.getData<string[]>(COLLECTION) ?? [];
  }

  /** Adds a command to the favourites, or takes it from there. */
  collect(name: string): void {
    const rest = this.collection.filter((each) => each !== name);
    UserCacheMgr.Ins.saveData(COLLECTION, rest.length < this.collection.length ? rest : [...rest, name]);
    this.dispatchEvent(GMEventType.CollectionUpdate);
  }
}

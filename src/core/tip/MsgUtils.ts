import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { PopMgr } from './PopMgr';

@RefClass
export class MsgUtils {
  static get Ins(): MsgUtils {
    return singleton(MsgUtils);
  }

  addMidMsg(text: string): void {
    PopMgr.Ins.addMidMsg(text);
  }
}

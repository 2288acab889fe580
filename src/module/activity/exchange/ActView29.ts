import { RefClass } from '#engine/base/ClassUtils';
import { ActView122 } from './ActView122';

/** Exchange shop in which the player pays with pumpkins. */
@RefClass
export class ActView29 extends ActView122 {
  override readonly skinName = 'activity/prefabs/views/ActView29';
}

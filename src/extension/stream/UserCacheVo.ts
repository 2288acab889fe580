import { RefClass } from '#engine/base/ClassUtils';
import { Dictionary } from '../collection/Dictionary';

/** What the local cache keeps in one place: the values of one player, or those that need no player. */
@RefClass
export class UserCacheVo {
  values = new Dictionary<string, unknown>();
}

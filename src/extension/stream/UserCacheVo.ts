import { RefClass } from '#engine/base/ClassUtils';
import { Dictionary } from '../collection/Dictionary';

/** Cached values by key, of one player or of the whole device. */
@RefClass
export class UserCacheVo {
  values = new Dictionary<string, unknown>();
}

import { RefClass } from '#engine/base/ClassUtils';

/** What the device remembers of the last login. */
@RefClass
export class LoginCacheVo {
  /** The name of the agreement that the player accepted. */
  agreement = '';
}

import { RefClass } from '#engine/base/ClassUtils';

/** Data of the last login, stored on the device. */
@RefClass
export class LoginCacheVo {
  /** The name of the agreement that the player accepted. */
  agreement = '';
}

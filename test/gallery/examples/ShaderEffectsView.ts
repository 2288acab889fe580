/*
 * Shows the `looksView` prefab and adds no behavior of its own.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';

@RefClass
export class ShaderEffectsView extends BaseView {
  override readonly skinName = 'gallery/prefabs/looksView';
}

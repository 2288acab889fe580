import { RefClass } from '#engine/base/ClassUtils';
import { ToyChooser } from './ToyChooser';
import './ToyItemComp';

/** Lets the player choose the toy that a hero wears. */
@RefClass
export class ToySelectView extends ToyChooser {
  override readonly skinName = 'toyMain/prefabs/view/toySelectView';
}

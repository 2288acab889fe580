/*
 * Builds the toy chooser with `ToyItemComp` cells under the path that `ToySelectView` uses as its
 * skin.
 */
import { toyChooser } from './toyChooserElements';

export default toyChooser('toyMain/prefabs/view/toySelectView', 'ToyItemComp');

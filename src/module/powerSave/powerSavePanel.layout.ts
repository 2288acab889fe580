/*
 * Declares a prefab that consists of a bare root node.
 */
import { layout, node } from '#engine/layout/kit';

export default layout('powerSave/prefabs/view/powerSavePanel', node('root'));

/*
 * Defines a login view that consists of a bare root node.
 */
import { layout, node } from '#engine/layout/kit';

export default layout('login/prefabs/view/login/loginEmptyView', node('root'));

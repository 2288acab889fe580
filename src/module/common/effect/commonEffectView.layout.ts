/*
 * Supplies an empty screen, to which `CommonEffectView` adds its mask and effects.
 */
import { layout, screen } from '#component/kit';

export default layout('resources/prefabs/view/common/commonEffectView', screen());

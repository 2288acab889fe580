/*
 * Supplies the skin that BlockTouchView requests by this same path.
 */
import { layout, screen } from '#component/kit';

export default layout('resources/prefabs/view/common/blockTouchView', screen());

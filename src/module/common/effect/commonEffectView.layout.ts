import { everywhere, pinned } from '#component/kit/basics';
import { layout, node } from '#engine/layout/kit';

export default layout('resources/prefabs/view/common/commonEffectView', pinned(node('root'), everywhere));

/*
 * Lays out the leftover exchange as a common list page with a board for balances.
 */
import { frame, layout, resourceBar } from '#component/kit';
import { listPage } from '../common/list/listPage';

export default layout(
  'activity/prefabs/views/ActView89',
  listPage(frame('owned', 'panel/leather', { size: [700, 76] }, [resourceBar('resourceBar', { scale: 0.9 })])),
);

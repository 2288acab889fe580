import type { TabBarComponent } from '#component/tab/TabBarComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import type { Node } from '#engine/scene/Node';

/**
 * Shows or hides a red dot for a single hero or for the leader. The registered red dots of the menu can't be used here,
 * because each of them stands for all heroes together.
 */
export function showRedDot(node: Node, isLit: boolean, scale?: number): void {
  if (isLit) NoticeMgr.Ins.addNoticeImg(node, undefined, scale);
  else NoticeMgr.Ins.removeNoticeImg(node);
}

/** Updates the red dots on the tabs of a page. `isLit` gets the `index` of each tab. */
export function showTabRedDots({ data, tabItemNode }: TabBarComponent, isLit: (index: number) => boolean): void {
  const tabs = tabItemNode!.children;
  for (const [position, { index }] of data.entries()) showRedDot(tabs[position].find('notice')!, isLit(index));
}

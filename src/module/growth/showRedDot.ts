import type { TabBarComponent } from '#component/tab/TabBarComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import type { Node } from '#engine/scene/Node';

/**
 * Shows or hides a red dot that applies to one hero or the leader. The ids of the menu's red dots stand for all of them
 * together.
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

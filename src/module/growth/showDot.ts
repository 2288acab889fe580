import type { TabBarComponent } from '#component/tab/TabBarComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import type { Node } from '#engine/scene/Node';

/** The red dot of what waits for one hero or the leader: the ids of the menu's dots stand for all of them. */
export function showDot(node: Node, isLit: boolean, scale?: number): void {
  if (isLit) NoticeMgr.Ins.addNoticeImg(node, undefined, scale);
  else NoticeMgr.Ins.removeNoticeImg(node);
}

/** Such dots on the tabs of pages, by the `index` of each tab. */
export function lightTabs({ data, tabItemNode }: TabBarComponent, isLit: (index: number) => boolean): void {
  const tabs = tabItemNode!.children;
  for (const [place, { index }] of data.entries()) showDot(tabs[place].find('notice')!, isLit(index));
}

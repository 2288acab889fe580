import { NoticeMgr } from '#core/notice/NoticeMgr';
import type { Node } from '#engine/scene/Node';

/** The red dot of what waits for one hero: the ids of the menu's dots stand for all heroes. */
export function showDot(node: Node, isLit: boolean, scale?: number): void {
  if (isLit) NoticeMgr.Ins.addNoticeImg(node, undefined, scale);
  else NoticeMgr.Ins.removeNoticeImg(node);
}

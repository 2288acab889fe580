import { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { LogMgr } from '../event/LogMgr';
import { ResourceManager } from '../resource/ResourceManager';
import type { View } from './View';

// Functions that load views and call their hooks. They are used for windows and for pages inside a view.

/** Calls a hook of a view. An exception is logged with the view's name, so that other views keep working. */
export function callHook(view: View, hook: () => void): void {
  try {
    hook();
  } catch (error) {
    LogMgr.logError(`${view.name} failed:`, error);
  }
}

/** Loads the layout and builds the view below `parent`. Returns the id of the load. */
export function loadView(view: View, parent: Node, isWindow: boolean, done: (error: Error | null) => void): number {
  return ResourceManager.sInstance.load(view.skinName, Prefab, (error, layout) => {
    const failure = error ?? buildView(view, layout!, parent, isWindow);
    if (failure) LogMgr.logError(`${view.name} can't open:`, failure.message);
    done(failure);
  });
}

function buildView(view: View, layout: Prefab, parent: Node, isWindow: boolean): Error | null {
  let root: Node;
  try {
    root = layout.instantiate();
  } catch (error) {
    return error instanceof Error ? error : new Error(String(error));
  }
  view.layout = layout;
  parent.addChild(root);
  callHook(view, () => view.init(root, isWindow));
  return null;
}

/**
 * Calls the hooks of an opening view. Returns false if the view closed itself in one of them; the remaining hooks are
 * then skipped.
 */
export function callOpenHooks(view: View, data: unknown): boolean {
  const opening = {};
  view.openingToken = opening;
  view.dataToken = {};
  const hooks = [() => view.initRunData(data), () => view.addEvents(), () => view.updateView(data), () => view.show()];
  for (const hook of hooks) {
    callHook(view, hook);
    if (view.openingToken === opening) continue;
    // The hook may have added subscriptions after it closed the view.
    if (!view.openingToken) view.cleanUp();
    return false;
  }
  return true;
}

/** Passes new data to an open view. */
export function callUpdateHooks(view: View, data: unknown): void {
  const { openingToken } = view;
  view.dataToken = {};
  callHook(view, () => view.initRunData(data));
  if (view.openingToken === openingToken) callHook(view, () => view.updateView(data));
}

export function callCloseHooks(view: View): void {
  view.openingToken = null;
  view.dataToken = null;
  callHook(view, () => view.perClose());
  callHook(view, () => view.removeEvents());
  view.cleanUp();
  callHook(view, () => view.onClose());
  callHook(view, () => view.hide());
}

export function destroyView(view: View): void {
  callHook(view, () => view.destroy());
}

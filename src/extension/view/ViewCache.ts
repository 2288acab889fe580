import { type Class, ClassUtils } from '#engine/base/ClassUtils';
import type { UILayerType } from './layers';
import type { View } from './View';

/** Loading: asked for, not yet on its layer; even its class may still be on its way. Closed: kept for reuse. */
export type ViewState = 'loading' | 'open' | 'closed';

/** One view and where it stands. */
export interface ViewCache {
  /** A blank one until its class is there. */
  view: View;
  state: ViewState;
  layer: UILayerType;
  data: unknown;
  loadId: number;
  /** Whether others have heard that it opened. */
  isAnnounced: boolean;
  /** Milliseconds of the engine's clock. */
  closedAt: number;
}

export type ViewClass = Class<View>;

/** A view's class, or its name where the class belongs to a feature that may be left out. */
export type ViewName = ViewClass | string;

export const nameOf = (view: ViewName): string => (typeof view === 'string' ? view : ClassUtils.getClassName(view));

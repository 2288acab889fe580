import type { Class, Concrete } from '#engine/base/ClassUtils';
import type { Layout } from '#engine/layout/Layout';
import type { UILayerType } from './layers';
import type { View } from './View';

/** Loading: asked for, not yet on its layer. Closed: kept for reuse. */
export type ViewState = 'loading' | 'open' | 'closed';

/** One view class and where its instance stands. */
export interface ViewCache {
  type: Concrete<View>;
  view: View;
  state: ViewState;
  layer: UILayerType;
  data: unknown;
  /** Held as long as the instance lives. */
  layout: Layout | null;
  loadId: number;
  /** Milliseconds of the engine's clock. */
  closedAt: number;
}

export type ViewClass = Class<View>;

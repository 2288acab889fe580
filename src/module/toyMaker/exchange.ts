import { ToyMakerEntryLO } from '#config/tables/toy';
import { UIMgr } from '#core/manager/UIMgr';
import type { ToyMachineType } from '#define/ToyMaker';
import { UILayerType } from '#extension/view/layers';
import { RESOURCE_BAR_WAY_CONFIG, resourceKey } from '../common/resource/ResourceBarConfig';

/** What the count panel is for. */
export enum CountFor {
  Grab = 1,
  /** Tokens for diamonds. */
  Exchange = 2,
}

export interface ToyMakerCount {
  readonly type: CountFor;
  readonly toyMakerType: ToyMachineType;
}

export const openCountPanel = (data: ToyMakerCount): void =>
  void UIMgr.Ins.openByName('ToyMakerPropView', UILayerType.View, data);

/** Wherever tokens are shown, more of them can be had. The result ends that. */
export function offerExchange(): () => void {
  const keys = ToyMakerEntryLO.store.getValues().flatMap(({ type: toyMakerType, itemCosts }) => {
    const [token] = itemCosts?.triples ?? [];
    if (!token) return [];
    const key = resourceKey(token[0], token[1]);
    RESOURCE_BAR_WAY_CONFIG.set(key, () => openCountPanel({ type: CountFor.Exchange, toyMakerType }));
    return key;
  });
  return () => {
    for (const key of keys) RESOURCE_BAR_WAY_CONFIG.delete(key);
  };
}

import { ToyMakerEntryLO } from '#config/tables/toy';
import { UIMgr } from '#core/manager/UIMgr';
import type { ToyMachineType } from '#define/ToyMaker';
import { UILayerType } from '#extension/view/layers';
import { setResourceSource } from '../common/resource/ResourceBarConfig';
import type { ToyMakerModule } from './ToyMakerModule';

/** Purpose of the count panel. */
export enum CountPurpose {
  Grab = 1,
  /** The player buys tokens with diamonds. */
  Exchange = 2,
}

export interface CountPanelData {
  readonly type: CountPurpose;
  readonly toyMakerType: ToyMachineType;
}

export const openCountPanel = (data: CountPanelData): void =>
  void UIMgr.Ins.openByName('ToyMakerPropView', UILayerType.View, data);

/** Lets the player exchange diamonds for tokens from every place where tokens are shown. */
export function registerTokenExchange(toyMaker: ToyMakerModule): void {
  for (const { type: toyMakerType, itemCosts } of ToyMakerEntryLO.store.getValues()) {
    const [token] = itemCosts?.triples ?? [];
    if (token)
      toyMaker.addCleanup(
        setResourceSource(token, () => openCountPanel({ type: CountPurpose.Exchange, toyMakerType })),
      );
  }
}

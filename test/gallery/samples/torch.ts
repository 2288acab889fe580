import { HangUpTurretLO } from '#config/tables/stage';
import { TimerManager } from '#core/time/TimerManager';
import { BagModule } from '#module/bag/BagModule';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import type { Samples } from '../views';

const TORCH_COUNTS = [12, 3, 1];

/**
 * Sets up the torch panel. `?burning=0` shows the panel without a burning torch. `?hours=3` adds torches, so that they
 * burn for almost three hours.
 */
function setUpTorch(urlParams?: URLSearchParams): void {
  const readNumber = (name: string, defaultValue: number) => Number(urlParams?.get(name) ?? defaultValue);
  const items = [...HangUpTurretLO.store.getValues()].flatMap(({ cost }) => cost?.entites.get(0) ?? []);
  BagModule.Ins.updateItemInfo(items.map(({ code }, i) => ({ code, num: TORCH_COUNTS[i] })));
  const endDt = TimerManager.Ins.getServerTime() + 42 * 60 + 18 + 3600 * (readNumber('hours', 1) - 1);
  HangUpModule.Ins.updateChallengeInfo({
    sectionId: 9,
    round: 1,
    turretList: { code: readNumber('burning', 1), endDt },
  });
}

export default {
  HangupTorchView: setUpTorch,
  HangupTorchDetailView: (urlParams?: URLSearchParams) => ({ code: Number(urlParams?.get('code') ?? 2) }),
} satisfies Samples;

import { HangUpTurretLO } from '#config/tables/stage';
import { TimerManager } from '#core/time/TimerManager';
import { BagModule } from '#module/bag/BagModule';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import type { Samples } from '../views';

const counts = [12, 3, 1];

/** `?burning=0` shows the panel without a burning torch, `?hours=3` with more torches queued. */
function light(address?: URLSearchParams): void {
  const asked = (name: string, usual: number) => Number(address?.get(name) ?? usual);
  const items = [...HangUpTurretLO.store.getValues()].flatMap(({ cost }) => cost?.entites.get(0) ?? []);
  BagModule.Ins.updateItemInfo(items.map(({ code }, i) => ({ code, num: counts[i] })));
  const endDt = TimerManager.Ins.getServerTime() + 42 * 60 + 18 + 3600 * (asked('hours', 1) - 1);
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 9, round: 1, turretList: { code: asked('burning', 1), endDt } });
}

export default {
  HangupTorchView: light,
  HangupTorchDetailView: (address?: URLSearchParams) => ({ code: Number(address?.get('code') ?? 2) }),
} satisfies Samples;

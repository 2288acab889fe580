import type { EntityRecord } from '#config/schema/entities';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { TestProxy } from '../../app/testing/TestProxy';

const ADDED_AMOUNT = 10_000;

/** Whether developers can add items to their account. The server checks the permission again. */
export const canAddTestItems = (): boolean => SDKMgr.Ins.isSwitchOn(PerformType.AddResQuickly);

export function addTestItems({ type, code }: EntityRecord): void {
  if (!canAddTestItems()) return;
  const extra = JSON.stringify({ rewards: `[[${type}, ${code}, ${ADDED_AMOUNT}]]` });
  TestProxy.Ins.MakeTestOperRequest({ cmd: 'AddRewards', extra });
}

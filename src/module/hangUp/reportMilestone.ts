import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { getWaveCount } from './rounds';

/**
 * Reports a won wave to the publisher. After the last wave of a stage, also reports that the player has passed the
 * stage.
 */
export function reportWaveWon(sectionId: number, round: number): void {
  reportMilestone(`Challenge${sectionId}_${round}Succ`);
  if (round < getWaveCount(sectionId)) return;
  reportMilestone(`Challenge${sectionId}Succ`);
  reportMilestone('ChallengeSucc');
}

/** Reports a milestone to the publisher, if `ReportType` contains one of this name. */
export function reportMilestone(name: string): void {
  const point = EnumUtils.getDic(ReportType).getValue(name);
  if (point !== undefined) SDKMgr.Ins.nodeRecord(point);
}

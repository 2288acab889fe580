import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { wavesOf } from './rounds';

/** The first waves count one by one, later stages as a whole. */
export function noteWin(sectionId: number, round: number): void {
  notePoint(`Challenge${sectionId}_${round}Succ`);
  if (round < wavesOf(sectionId)) return;
  notePoint(`Challenge${sectionId}Succ`);
  notePoint('ChallengeSucc');
}

/** Some of the first things that players do in the campaign are points on their way, by these names. */
export function notePoint(name: string): void {
  const point = EnumUtils.getDic(ReportType).getValue(name);
  if (point !== undefined) SDKMgr.Ins.nodeRecord(point);
}

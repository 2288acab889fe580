import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';

/** Who publishes the game, with which licence: what the host has set of its eight lines. */
export function publishInfo(): string {
  const { publishInfo0: first, publishInfo7: last } = PerformType;
  const lines: unknown[] = [];
  for (let line = first; line <= last; line++) lines.push(SDKMgr.Ins.getPerformConfig(line, ''));
  return lines.filter((line) => line !== '').join('　');
}

import { JumpMgr } from '#core/jump/JumpMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { TaskVO } from './TaskVO';

/** Nobody is asked for what he can't do yet. What is done already shows in any case. */
export function isOffered({ isDone, config }: TaskVO): boolean {
  const module = config?.jumpModule ?? 0;
  const isOpen = !SDKMgr.Ins.isModuleBlock(module) && UnlockMgr.Ins.checkPass(module).allow;
  return isDone || (isOpen && JumpMgr.Ins.hasTarget(module));
}

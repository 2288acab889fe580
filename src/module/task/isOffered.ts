import { JumpMgr } from '#core/jump/JumpMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { TaskVO } from './TaskVO';

/** Whether the player can go there already. */
export const isPlaceOpen = (module: number): boolean =>
  !SDKMgr.Ins.isModuleBlock(module) && UnlockMgr.Ins.checkPass(module).allow && JumpMgr.Ins.hasTarget(module);

/** Nobody is asked for what he can't do yet. What is done already shows in any case. */
export const isOffered = ({ isDone, config }: TaskVO): boolean => isDone || isPlaceOpen(config?.jumpModule ?? 0);

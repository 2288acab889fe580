import { WayLO, WayType } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';

/** Returns the ways to become stronger that are available now. */
export const getStrongWay = (): WayLO[] =>
  WayLO.store
    .getValues()
    .filter(
      ({ type, moduleId }) =>
        type === WayType.Strong && JumpMgr.Ins.hasTarget(moduleId) && UnlockMgr.Ins.checkPass(moduleId).allow,
    );

import { WayLO, WayType } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';

/** The ways to become stronger that lead somewhere now. */
export const getStrongWay = (): WayLO[] =>
  WayLO.store
    .getValues()
    .filter(
      ({ type, moduleId }) =>
        type === WayType.Strong && JumpMgr.Ins.hasTarget(moduleId) && UnlockMgr.Ins.checkPass(moduleId).allow,
    );

import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { ownedOf } from '../../entity/ownedOf';

// What boards are played with.

/** More is asked for than there is, so the details open with the ways to it. */
export const showWaysTo = (token: EntityTriple): void =>
  void JumpMgr.Ins.jumpTo('ItemDetailView', { data: { type: token[0], code: token[1], num: ownedOf(token) + 1 } });

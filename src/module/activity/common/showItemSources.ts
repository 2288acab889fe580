import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { ownedAmount } from '../../entity/ownedAmount';

/**
 * Opens the details of a token that the player lacks. One more than the player owns is requested, so that the ways to
 * get the item are shown.
 */
export const showItemSources = (token: EntityTriple): void =>
  void JumpMgr.Ins.jumpTo('ItemDetailView', { data: { type: token[0], code: token[1], num: ownedAmount(token) + 1 } });

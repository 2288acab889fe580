import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { ownedAmount } from '../../entity/ownedAmount';

/**
 * Opens the details of an item, including the ways to get it. The details show these ways only if the player has too
 * few, so the needed amount is set to one more than the player owns.
 */
export const showItemSources = (token: EntityTriple): void =>
  void JumpMgr.Ins.jumpTo('ItemDetailView', { data: { type: token[0], code: token[1], num: ownedAmount(token) + 1 } });

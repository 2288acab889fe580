import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { ownedAmount } from '../../entity/ownedAmount';

/**
 * Opens the details of an item that the player needs, including the ways to get it. These are only shown if the player
 * has too few, so one more than the player owns is requested.
 */
export const showItemSources = (token: EntityTriple): void =>
  void JumpMgr.Ins.jumpTo('ItemDetailView', { data: { type: token[0], code: token[1], num: ownedAmount(token) + 1 } });

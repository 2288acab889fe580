/*
 * Fills one row of the fetch list and starts the fight from it. It reads the player out of the
 * wrapped entry and replaces the inherited online display with one that also covers offline
 * players.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { formatDuration } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { FriendEntry } from '../../friend/FriendEventType';
import { FriendPetModule } from '../FriendPetModule';
import { now } from '../PetState';
import { PetRow } from './PetRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetFetchPanelItem: FriendPetFetchPanelItem;
  }
}

/**
 * Row data built by FriendPetFetchPanel; `vo` holds the friend entry whose baseInfo may be
 * missing.
 */
export interface FetchRow {
  readonly viewType: 1;
  readonly vo: FriendEntry;
}

/** A player in the list, with a button that starts the fight at once. */
@RefClass
export class FriendPetFetchPanelItem extends PetRow<FetchRow> {
  protected get info() {
    return this.data.vo.baseInfo ?? {};
  }

  /**
   * The base result only decides between the two texts. The label itself stays active, so an
   * offline player shows the time since offlineTime: someone who left 3600 seconds ago passes 3600
   * to the formatter.
   */
  override playerOnline() {
    const elapsed = now() - (this.info.offlineTime ?? 0);
    const { active } = super.playerOnline();
    return { active: true, string: active ? '在线' : formatDuration(elapsed) };
  }

  /**
   * Without an id nothing happens and the list stays open. Otherwise the list closes immediately
   * after the call, whatever its outcome.
   */
  conquer(): void {
    const { playerId } = this.info;
    if (!playerId) return;
    FriendPetModule.Ins.conquer(playerId);
    UIMgr.Ins.close('FriendPetFetchPanel');
  }
}

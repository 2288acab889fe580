/*
 * Shows a pet's record as a coloured time of day followed by a sentence. The time helper is
 * exported because the row of the record panel uses it too. It takes the second part of the
 * formatted date, split at spaces, and so depends on a space between date and time. A record
 * without `dt` counts as time 0.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { formatDateTime } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import type { PetReocrd_FriendPet_S2C as PetRecord } from '#proxy/FriendPetProto';
import { FriendPetUtil } from '../FriendPetUtil';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetMainPanelRecordItem: FriendPetMainPanelRecordItem;
  }
}

/**
 * Takes the place of `SENTENCE_STYLES.record`, which the record panel passes for the same
 * sentences.
 */
const RECORD_TEXT_COLORS = { name: 'ffdf99', text: 'fff6dc' } as const;

/** Returns the time of day of a record. */
export const getTimeOfDay = ({ dt = 0 }: PetRecord): string => formatDateTime(dt).split(' ')[1] ?? '';

/** List row for an event in a pet's history: time of day and description. */
@RefClass
export class FriendPetMainPanelRecordItem extends BaseItemRenderComponent<{ record: PetRecord }> {
  recordTxt!: RichText;

  /**
   * No click data is passed to `getRecordSentence`, unlike in the record panel, so this row offers
   * no link to fight back.
   */
  override dataChanged(): void {
    const { record } = this.data;
    const sentence = FriendPetUtil.getRecordSentence(
      record,
      RECORD_TEXT_COLORS,
      FriendPetUtil.getRecordIdentity(record),
    );
    this.recordTxt.string = `${FriendPetUtil.addColor(getTimeOfDay(record), 'd9b48a')} ${sentence}`;
  }
}

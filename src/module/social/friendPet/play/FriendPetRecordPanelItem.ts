/*
 * Renders one record as a line of rich text and starts a fight when the player taps the link in
 * it. Each change of data rebuilds the whole string: the sentence, then the time of day in
 * brackets. The tap arrives as an event on the text's node, separately from the drawing.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { LINK_TAPPED_EVENT, type RichText } from '#engine/text/RichText';
import type { PetReocrd_FriendPet_S2C as PetRecord } from '#proxy/FriendPetProto';
import { openFightAgainst } from '../capture/openFightAgainst';
import { FriendPetUtil, SENTENCE_STYLES } from '../FriendPetUtil';
import { getTimeOfDay } from '../workshop/FriendPetMainPanelRecordItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetRecordPanelItem: FriendPetRecordPanelItem;
  }
}

/** A record as one sentence. It may end with a link to fight back. */
@RefClass
export class FriendPetRecordPanelItem extends BaseItemRenderComponent<{ recordInfo: PetRecord }> {
  recordTxt!: RichText;

  override onEnable(): void {
    this.listen(this.recordTxt.node, LINK_TAPPED_EVENT, this._onClick);
  }

  override dataChanged(): void {
    const { recordInfo: record } = this.data;
    const text = FriendPetUtil.getRecordClickTxt(record);
    // An empty or missing link text leaves `click` undefined, so no link is passed on.
    const click = text ? { text, color: '37702a', handler: '_onClick' } : undefined;
    const viewer = FriendPetUtil.getRecordIdentity(record);
    const sentence = FriendPetUtil.getRecordSentence(record, SENTENCE_STYLES.record, viewer, click);
    this.recordTxt.string = sentence + FriendPetUtil.addColor(`[${getTimeOfDay(record)}]`, '604c3f');
  }

  _onClick(): void {
    // The record is read at the time of the tap, so a row that now shows another record fights
    // that record's target.
    openFightAgainst(FriendPetUtil.getRecordTarget(this.data.recordInfo)?.playerId);
  }
}

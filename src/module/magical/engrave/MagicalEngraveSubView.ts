/*
 * Pairs an engraving item with one entry of a relic, previews the result and sends the request.
 * The choice consists of itemCode and pos; a tap in either list ends in choose, which redraws both
 * lists from these two fields. The button leads through engrave, a confirmation and sendRequest to
 * playSuccess, while isEngraving holds off taps and updates. Updates that arrive in that time are
 * dropped, not queued, so the callbacks of the request and the animation clear the flag first and
 * then call updateView themselves.
 */
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { ItemLO } from '#config/tables/item';
import { SkillBaseLO } from '#config/tables/skill';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BagModule, BagModuleEventType } from '../../bag/BagModule';
import { CommonModule } from '../../common/CommonModule';
import { nameColor } from '../../common/nameColor';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { ownedAmount } from '../../entity/ownedAmount';
import { MagicalModule, MagicalModuleEventType } from '../../gear/MagicalModule';
import { MagicalProxy } from '../../gear/MagicalProxy';
import { MagicalBigItem } from '../MagicalBigItem';
import { magicalRowOf, nameOfAttr, valueOfAttr } from '../magicalData';
import { SelectedMagical } from '../SelectedMagical';
import { type EngraveEntry, MagicalEngraveSubViewAttrItem } from './MagicalEngraveSubViewAttrItem';
import type { EngraveItem } from './MagicalEngraveSubViewSkillItem';
import './MagicalEngraveSubViewSkillItem';

/** Page on which the player replaces an attribute or skill of a relic with the one that an engraving item contains. */
@RefClass
export class MagicalEngraveSubView extends BaseView<SelectedMagical> {
  override readonly skinName = 'magical/prefabs/magicalEngraveSubView';
  /**
   * Asked for its relic at each use, because the relic can get a new id while the page is open; a
   * relic or uuid kept here could be outdated.
   */
  private selected = new SelectedMagical('');
  private itemCode = 0;
  /** Number of the chosen attribute or skill in the list, beginning with 1; 0 if none is chosen. */
  private pos = 0;
  /** Whether an engraving request or its animation is running. The page isn't updated during this time. */
  private isEngraving = false;

  /**
   * Drops the previous choice too: an old pos could point to a different entry of the new relic or
   * past the end of its list. With itemCode 0, showItems picks a default again.
   */
  override initRunData(selected: SelectedMagical): void {
    this.selected = selected;
    this.itemCode = this.pos = 0;
    this.isEngraving = false;
  }

  override addEvents(): void {
    this.onTap('btn_engrave', this.engrave);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateView),
    );
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateView));
  }

  override updateView(): void {
    const { magical } = this.selected;
    if (!magical || this.isEngraving) return;
    const { name = '', color = 1 } = magicalRowOf(magical) ?? {};
    this.component('bigItem', MagicalBigItem).data = magical;
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    // Has to run before showEntries, because it may set the default itemCode from which the chosen
    // row gets its new attribute.
    this.showItems();
    this.showEntries();
  }

  /**
   * Puts owned items before the others. The sort is stable, so both groups keep the order of the
   * config: with 0, 3 and 0 pieces of items A, B and C, the list shows B, A, C.
   */
  private showItems(): void {
    const choose = (code: number) => this.choose(code, this.pos);
    const items = MagicalUtil.magicalSkillItemCodeList
      .map((code) => ({ code, owned: ownedAmount([Entity.EEntityTypeItem, code]), choose }))
      .sort((a, b) => Number(b.owned > 0) - Number(a.owned > 0));
    // Picks a default only while nothing is chosen. An item that the player has chosen stays
    // chosen when its last piece is spent; engrave then stops at checkEnough. If no item is owned,
    // the code stays 0.
    this.itemCode ||= items.find(({ owned }) => owned > 0)?.code ?? 0;
    this.component('tools', ScrollerListComponent).dataProvider = items.map(
      (item): EngraveItem => ({ ...item, isChosen: item.code === this.itemCode }),
    );
    this.showPreview();
  }

  private showPreview(): void {
    const entry = MagicalUtil.getEngraving(this.itemCode);
    const { name = '点一件刻印道具', desc = '' } = ItemLO.get(this.itemCode) ?? {};
    const skill = SkillBaseLO.get(entry?.skillId ?? 0);
    this.label('lb_tool').string = name;
    // Without an engraving, the item's own description is shown, which is empty for code 0.
    // Otherwise the text describes the skill if skillId has a row in the skill table, and the
    // attribute with its value if not.
    this.component('lb_tool_desc', RichText).string = !entry
      ? desc
      : skill
        ? `${skill.name}：${skill.desc}`
        : `${nameOfAttr(entry)} ${valueOfAttr(entry)}`;
  }

  private showEntries(): void {
    const entries = [...(this.selected.magical?.entries ?? [])];
    const engravingEntry = MagicalUtil.getEngraving(this.itemCode);
    const choose = (pos: number) => this.choose(this.itemCode, pos);
    this.node('lb_random').active = entries.length === 0;
    this.component('engraveEntries', ListView).dataProvider = entries.map((before, i): EngraveEntry => {
      // Positions begin with 1, so pos 0 matches no row. With pos 2, the row at index 1 is marked
      // and is the one that gets the new attribute as a preview.
      const isChosen = i + 1 === this.pos;
      return { pos: i + 1, before, after: isChosen ? engravingEntry : undefined, isChosen, choose };
    });
  }

  private choose(itemCode: number, pos: number): void {
    if (this.isEngraving) return;
    this.itemCode = itemCode;
    this.pos = pos;
    this.showItems();
    this.showEntries();
  }

  /**
   * Checks the entry first, then the item, then the owned amount, so the player sees one message
   * at a time. The values are read once at the tap; the confirmation sends exactly these, even if
   * the fields change before it is answered.
   */
  private engrave(): void {
    const { itemCode, pos, isEngraving } = this;
    const { uuid } = this.selected.magical ?? {};
    if (isEngraving) return;
    if (pos === 0) PopMgr.Ins.showReason('请先选择要刻印的词条');
    else if (itemCode === 0) PopMgr.Ins.showReason('没有刻印道具');
    else if (EntityDataLoader.Ins.checkEnough([[Entity.EEntityTypeItem, itemCode, 1]], true, EntityGetWayType.Panel)) {
      CommonModule.Ins.showCommonTip({
        commonTips: '刻印后，重置将不会返还消耗的材料，请确认是否继续？',
        cb: true,
        source: 'MagicalEngraveTips',
        clickCB: ({ type }) => type === 1 && this.sendRequest({ uuid, itemCode, pos }),
      });
    }
  }

  private sendRequest(message: { uuid?: string; itemCode: number; pos: number }): void {
    // Checked again because time passes between the tap on the button and the answer to the
    // confirmation.
    if (this.isEngraving) return;
    this.isEngraving = true;
    // Unlocks the page after the request, even if the request has failed.
    const onEnd = (failure?: RequestFailure) => {
      // Must come before updateView, which returns early while the flag is set and would leave the
      // old entries on the page.
      this.isEngraving = false;
      this.updateView();
      if (failure === undefined) this.playSuccess(message.pos);
    };
    MagicalProxy.Ins.EngraveMagicalRequest(
      message,
      [],
      GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_engrave', onEnd)),
    );
  }

  private playSuccess(pos: number): void {
    AudioMgr.Ins.playSound(AudioConfig.Equip);
    // Locks the page again for the 0.7 seconds of the effect, so that an update doesn't redraw the
    // row under it. The entry stays chosen until then, and pos is reset afterwards so that another
    // engraving needs a new choice.
    this.isEngraving = true;
    this.runLater(0.7, () => {
      this.isEngraving = false;
      this.pos = 0;
      this.updateView();
    });
    // The list counts from 0 and pos from 1: entry 3 is the row at index 2. The type check also
    // covers a row that the list doesn't return.
    const item = this.component('engraveEntries', ListView).getItemCompByIndex(pos - 1);
    if (item instanceof MagicalEngraveSubViewAttrItem) item.playNewEntryEffect();
  }
}

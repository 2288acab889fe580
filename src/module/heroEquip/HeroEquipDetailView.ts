/*
 * Fills a panel with one piece of equipment: its icon, name, slot, level, own attributes and
 * progress towards a suit. Opening data carries the piece, but the suit part needs the whole set,
 * so `updateView` fetches what the same hero wears and keeps it in `pieces`, which the suit button
 * reads later. The panel closes itself on a tap on its touch area or when a different view opens.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { EquipLO } from '#config/tables/equip';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { RichText } from '#engine/text/RichText';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { CommonLevelMasterPanel } from '../common/levelMaster/CommonLevelMasterPanel';
import { nameColor } from '../common/nameColor';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { pieceLoaderOf } from './gearSlots';
import { getSuitBonusesBySection, suitProgressOf } from './suits';

export interface EquipDetails {
  readonly equip: Equip;
  /** Area of the tapped cell, in world space. */
  readonly posInfo?: Rect;
}

/** Names of the slots for the four pieces of equipment, in the order of the pieces. */
const SLOT_NAMES = ['武器', '头部', '身体', '脚上'];

/** Shows the attributes of a piece of equipment, beside the tapped cell. */
@RefClass
export class HeroEquipDetailView extends BasePanel<EquipDetails> {
  override readonly skinName = 'heroEquip/prefabs/heroEquipDetailView';
  override useDefaultAnimation = false;
  override maskDuration = 0.1;
  override darkAlpha = 0.3;
  /** All pieces that the hero wears. */
  private pieces: readonly Equip[] = [];

  override addEvents(): void {
    this.onTap('touchNode', this.close);
    this.onTap('btn_suits', () =>
      UIMgr.Ins.open(CommonLevelMasterPanel, UILayerType.View, getSuitBonusesBySection(this.pieces)),
    );
    this.listen(UIMgr.Ins, UIEventType.Open, this.closeForOtherView);
  }

  override updateView({ equip, posInfo }: EquipDetails): void {
    const { code = 0, level = 0, heroUuid, sectionLevel } = equip;
    // Must be set before `suitProgressOf` below reads it. The button `btn_suits` also uses this
    // list when it is tapped.
    this.pieces = HeroEquipModule.Ins.getEquips(heroUuid);
    const loader = pieceLoaderOf(equip);
    this.component('equipItem', BaseItem).loader = loader;
    this.label('equipName').string = loader.name;
    this.label('equipName').color = nameColor(loader.color);
    // The position of `code` among the table's keys picks the name, so the key order must match
    // `SLOT_NAMES`. The second key gives index 1 and '头部'; an unknown code gives -1, which finds
    // no name and leaves the label empty.
    this.label('equipPlace').string = SLOT_NAMES[EquipLO.store.getKeys().indexOf(code)] ?? '';
    this.label('equipLevel').string = level > 0 ? `Lv.${level}` : '';
    this.component('attrs', ListView).dataProvider = toHeroAttrs(HeroEquipUtils.getOwnAttributes(equip), '+');
    const suit = suitProgressOf(this.pieces, sectionLevel);
    // Without suit progress the whole block is hidden, and the fallbacks below clear its texts.
    this.node('suit').active = suit !== undefined;
    this.label('suitNum').string = suit?.count ?? '';
    this.component('suitAttrs', RichText).string = suit?.bonuses ?? '';
    if (posInfo) this.placeBeside(posInfo, this.node('bigBgImg'));
  }

  private closeForOtherView(_event: UIEventType, [opened]: [string]): void {
    // The event also arrives when this panel itself opens, so its own name is excluded.
    // 'PopMsgView' may appear without closing the panel.
    if (opened !== this.name && opened !== 'PopMsgView') this.close();
  }
}

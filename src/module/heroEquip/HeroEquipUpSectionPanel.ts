/*
 * Compares a piece of equipment with itself one rank higher and lets the player confirm the step.
 * Only the uuid is kept; `updateView` and `raiseSection` look the piece up again, so they work on
 * its current state. The comparison comes from a copy with a raised rank, which passes through the
 * same functions as the real piece. Changes to equipment or currencies run `updateView` again,
 * which refreshes the price or closes the panel.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { type Attributes, addAttributes } from '#config/growth/attributes';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { nameColor } from '../common/nameColor';
import { EHeroEquipEventType, HeroEquipModule } from '../gear/HeroEquipModule';
import { GrowthButton } from '../growth/GrowthButton';
import { createAttributeChanges } from '../growth/HeroUpgradeAttrItem';
import { watchCurrencies } from '../growth/watchCurrencies';
import { pieceLoaderOf } from './gearSlots';
import { getNextEquipUpgrade, raiseEquipSection } from './growEquip';

/** Asks whether to raise a piece of equipment to its next rank, which allows higher levels. Also shows the result. */
@RefClass
export class HeroEquipUpSectionPanel extends BasePanel<{ readonly uuid?: string }> {
  override readonly skinName = 'heroEquip/prefabs/heroEquipUpSectionPanel';
  private uuid: string | undefined;

  override initRunData({ uuid }: { readonly uuid?: string }): void {
    this.uuid = uuid;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('cancelBtn', this.close);
    this.onTap('okBtn', this.raiseSection);
    this.listen(HeroEquipModule.Ins, EHeroEquipEventType.EquipListUpdate, () => this.runOnNextFrame(this.updateView));
    watchCurrencies(this, this.updateView);
  }

  /** Updates the panel, or closes it if the piece can't reach another rank now. */
  override updateView(): void {
    const equip = HeroEquipModule.Ins.getEquipByUuid(this.uuid);
    // Covers a missing uuid, a piece that no longer exists and one whose rank can't be raised, for
    // example because it has just been raised.
    if (!equip || !HeroEquipUtils.isUpSectionLevel(equip)) {
      this.close();
      return;
    }
    // A copy, so the stored piece stays unchanged. A missing rank counts as 0 and becomes 1; level
    // and uuid stay the same, and the uuid is what lets the copy replace the original in the
    // totals.
    const next = { ...equip, sectionLevel: (equip.sectionLevel ?? 0) + 1 };
    this.showPiece('curEquip', equip);
    this.showPiece('nextEquip', next);
    this.component('changes', ListView).dataProvider = [
      { name: '等级上限：', leftAttr: maxLevelOf(equip), rightAttr: maxLevelOf(next) },
      ...createAttributeChanges(getTotalAttributesWith(equip), getTotalAttributesWith(next)),
    ];
    this.component('okBtn', GrowthButton).showPrice(getNextEquipUpgrade(equip).cost, '确定', BTN_COLOR.PURPLE);
  }

  private showPiece(name: 'curEquip' | 'nextEquip', equip: Equip): void {
    const loader = pieceLoaderOf(equip);
    this.component(name, BaseItem).loader = loader;
    this.label(`${name}_name`).string = loader.name;
    this.label(`${name}_name`).color = nameColor(loader.color);
  }

  private raiseSection(): void {
    const equip = HeroEquipModule.Ins.getEquipByUuid(this.uuid);
    // Closes only if `raiseEquipSection` reports success; otherwise the panel stays open and the
    // player can try again or cancel.
    if (equip && raiseEquipSection(equip, this.component('okBtn', GrowthButton))) this.close();
  }
}

/**
 * The limit depends on code and rank, not on the current level, so the raised copy yields the
 * limit after the step.
 */
const maxLevelOf = ({ code = 0, sectionLevel = 0 }: Equip): number => HeroEquipUtils.getMaxLevel(code, sectionLevel);

/**
 * Returns the sum of the attributes of all four pieces that the hero wears. `equip` replaces the current state of one
 * of these pieces.
 */
function getTotalAttributesWith(equip: Equip): Attributes {
  const pieces = HeroEquipModule.Ins.getEquips(equip.heroUuid);
  const sum: Attributes = {};
  // Passes all pieces in one call, with `equip` swapped in by uuid. If no worn piece has that
  // uuid, the total is simply that of the current gear.
  for (const list of HeroEquipUtils.getAttributes(pieces.map((each) => (each.uuid === equip.uuid ? equip : each)))) {
    addAttributes(sum, list);
  }
  return sum;
}

import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MathLabel } from '#extension/component/MathLabel';
import type { Magical_GameDef_S2C as Magical, HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { showRedDot } from '../growth/showRedDot';
import { loaderOf } from './gearSlots';
import { specialFramePath } from './specialFramePath';
import { openChooser, type TreasureKind, type Wearer } from './treasures';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TreasurePlace: TreasurePlace;
  }
}

export interface TreasureSlotData {
  readonly kind: TreasureKind;
  readonly worn?: Toy | Magical;
  readonly wearer: Wearer;
}

/** Slot of a hero for its toy or relic. */
@RefClass
export class TreasurePlace extends BaseItemRenderComponent<TreasureSlotData> {
  item: BaseItem | null = null;
  empty: Node | null = null;
  corners: GameSprite | null = null;
  level: MathLabel | null = null;

  override dataChanged(): void {
    const { kind, worn, wearer } = this.data;
    const loader = worn ? loaderOf(kind.type, worn) : null;
    const canChoose = JumpMgr.Ins.hasTarget(kind.chooserView) && wearer.otherPlayerHeroCode === undefined;
    this.touchEnable = canChoose || worn !== undefined;
    this.item!.node.active = worn !== undefined;
    this.item!.loader = loader;
    this.empty!.active = !worn;
    this.corners!.replace(specialFramePath(loader?.color));
    if (this.level) this.level.string = loader?.level ? String(loader.level) : '';
    this.updateRed();
  }

  /** Updates the red dot of the slot. Only the player's own heroes have red dots, and only outside battle teams. */
  updateRed(): void {
    const { kind, wearer } = this.data;
    const { heroUuid, teamId, otherPlayerHeroCode } = wearer;
    const canShowDot = teamId === undefined && otherPlayerHeroCode === undefined;
    showRedDot(this.node, canShowDot && (kind.hasCandidate(heroUuid) || kind.canUpgrade(heroUuid)));
  }

  override onTouch(): void {
    const { kind, worn, wearer } = this.data;
    if (worn) kind.showDetails(worn, wearer, this.node.worldRect());
    else openChooser(kind, wearer);
  }
}

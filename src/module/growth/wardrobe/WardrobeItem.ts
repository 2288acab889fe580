/*
 * Draws one costume card from its state, its colour and whether it is chosen. Subclasses supply
 * the two scales and call `showCostumeCard` with the costume. The state decides the tints, the
 * grey effect and the marks, while being chosen decides the scale, the ring and the clipping. Each
 * call sets all of these both ways, so a card can go from one costume to another without keeping
 * old marks.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { AvatarLO } from '#config/tables/item';
import { COLOR_CONFIG, getHeroBgByColor } from '#define/Quality';
import type { Mask } from '#engine/mask/Mask';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { GrayEffect } from '#extension/effect/GrayEffect';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { nameColor } from '../../common/nameColor';
import { type Costume, CostumeState } from './Costume';

const { weared, actived, canActive, unActive } = CostumeState;
const NORMAL_TINT = 0xffffff;
const SILHOUETTE_TINT = 0x000000;

/** Card with a costume on its hanger. */
export abstract class WardrobeItem<D> extends BaseItemRenderComponent<D> {
  /**
   * These fields are bound by name in `costumeCard`, so a renamed field has to be renamed there
   * too. Each one may be null, and its part of the card is then skipped.
   */
  itemBg: Node | null = null;
  dermaImg: GameSprite | null = null;
  dressedImg: Node | null = null;
  selectImg: Node | null = null;
  dermaName: Label | null = null;
  qualityBg: GameSprite | null = null;
  dermaQuality: Label | null = null;
  redImg: Node | null = null;
  /** Effect that turns the card grey if the player can't get the costume yet. */
  look: GrayEffect | null = null;
  /** Mask that clips the figure at the edge of the card. Switched off for the chosen costume. */
  cut: Mask | null = null;

  /**
   * Scales of the whole card, applied on top of the content scale that `costumeCard` takes as
   * `size`.
   */
  protected abstract readonly chosenScale: number;
  protected abstract readonly normalScale: number;

  protected showCostumeCard(
    { code, color, state, isClassic }: Omit<Costume, 'costs' | 'attr'>,
    isChosen: boolean,
  ): void {
    const { itemBg, dermaImg, dermaName, qualityBg, dermaQuality, look, cut } = this;
    const avatarRow = AvatarLO.get(code);
    // A costume that can be paid for appears as a black silhouette, with its quality bone
    // blackened too. One that is out of reach keeps the normal tint here, because `look` greys it.
    const figureTint = state === canActive ? SILHOUETTE_TINT : NORMAL_TINT;
    this.node.scale = isChosen ? this.chosenScale : this.normalScale;
    if (itemBg) itemBg.color = cardTintOf(state, color);
    if (dermaImg) {
      // A code without a row in `AvatarLO` clears the picture and the name, so those of the
      // previous costume don't remain.
      dermaImg.replace(avatarRow ? ResPathUtils.getShuzhiPath(avatarRow.avatarFull) : '');
      dermaImg.node.color = figureTint;
    }
    if (dermaName) {
      dermaName.string = avatarRow?.name ?? '';
      dermaName.color = nameColor(color);
    }
    if (qualityBg) {
      qualityBg.node.active = !isClassic;
      qualityBg.source = qualityBonePath(color);
      qualityBg.node.color = figureTint;
    }
    if (dermaQuality) dermaQuality.string = isClassic ? '经典' : (COLOR_CONFIG[color]?.qualityName ?? '');
    if (look) look.enabled = state === unActive;
    if (cut) cut.enabled = !isChosen;
    setActive(this.dressedImg, state === weared);
    setActive(this.selectImg, isChosen);
    setActive(this.redImg, state === canActive);
  }
}

function setActive(mark: Node | null, isOn: boolean): void {
  if (mark) mark.active = isOn;
}

/**
 * The background lies outside the `look` node, so the grey effect doesn't reach it and the
 * unaffordable state needs a grey of its own. The tint has to be a `#` followed by hex digits:
 * `#672529` loses its first character and becomes the number 0x672529.
 */
function cardTintOf(state: CostumeState, color: number): number {
  const isOwned = state === weared || state === actived;
  const tint = isOwned ? getHeroBgByColor(color) : state === canActive ? '#672529' : '#5D5D5D';
  return Number.parseInt(tint.slice(1), 16);
}

/** Returns the path of the bone-shaped picture behind the name of a quality. */
export const qualityBonePath = (color: number): string => `hero/ui/wardrobe/bone_${color}`;

/*
 * Prepares a hero for display, whether it is a reward, an entry of the hand book or a piece that a
 * player has. `avatarConfig` is the default look and `shownArt` the look chosen through
 * `showAvatar`; the getters with "origin" in their name use the first, while the icon, the model
 * and the render data use the second. `originData` holds the state of an existing hero, and
 * decides whether a count or a level is shown and which view opens.
 */
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BaseItemType } from '#define/Quality';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeHero)
export class HeroDataLoader extends BaseEntityDataLoader<HeroLO> {
  protected override findRow() {
    return HeroLO.get(this.code);
  }

  /** The hero's default look, without a skin. */
  get avatarConfig(): AvatarLO {
    const { avatarCode } = this.config;
    const row = AvatarLO.get(avatarCode);
    // Names both codes, since the broken reference is in the hero's row and not in the caller.
    if (!row) throw new Error(`No row ${avatarCode} in AvatarLO for hero ${this.code}`);
    return row;
  }

  override get name(): string {
    return this.avatarConfig.name;
  }

  override get desc(): string {
    return this.avatarConfig.desc;
  }

  override get iconName(): string {
    return this.shownArt.avatar;
  }

  get originIcon(): string {
    return ResPathUtils.getShuzhiPath(this.avatarConfig.avatar);
  }

  override get model(): string {
    return this.shownArt.model;
  }

  override get originModel(): string {
    return this.avatarConfig.model;
  }

  /** Position in the formation; 0 for none. */
  get pos(): number {
    return this.originData?.pos ?? 0;
  }

  override get hasQualityBadge(): boolean {
    return true;
  }

  override get introductionView(): string {
    return 'NewHeroGetView';
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const { originData, showLevel } = this;
    const renderData = super.getItemRenderData(itemType);
    renderData.icon = ResPathUtils.getShuzhiPath(this.shownArt.avatar3);
    if (itemType === BaseItemType.Plus) {
      renderData.iconPos = { x: 0, y: 13 };
      renderData.levelPos = { x: 77, y: 77, z: 0 };
      renderData.starPos = { x: -65, y: -54, z: 0 };
    }
    // An existing hero has no count. A reward with `num` 1 shows 1, and one with `num` 0 shows
    // none.
    renderData.num = originData || this.num <= 0 ? undefined : this.num;
    const starLevel = this.config.initStar;
    renderData.starInfo = { starLevel, gap: GeneralConfig.getHeroStarGapForBaseItem(starLevel) };
    // `showLevel` wins unless it is 0 or unset: with 50 set, a hero of level 30 shows 50. Without
    // `originData` and `showLevel`, the level stays as the base class set it.
    if (originData || showLevel) renderData.level = showLevel || this.level;
    return renderData;
  }

  protected override get detailViewName(): string {
    // A hero with a `playerId` is another player's, so it opens the hand book even though it has
    // `originData`.
    const isOwn = this.originData && !this.playerId;
    return isOwn ? 'HeroQuickTrainView' : 'HandBookHeroDetailView';
  }

  /** The hero to select in the upgrade view. */
  protected override get detailData(): object {
    return { heroUuid: this.originData?.uuid };
  }

  /**
   * Falls back to the default look if `showAvatar` names no row.
   */
  private get shownArt(): AvatarLO {
    return AvatarLO.get(this.showAvatar) ?? this.avatarConfig;
  }
}

import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { HeroDermaLO, HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { MagicalLO } from '#config/tables/magical';
import { SummonerDermaLO } from '#config/tables/summoner';
import { HeroArtifactLO } from '#config/tables/toy';
import { PROFESSION_CONFIG } from '#define/Profession';
import { getHeroBgByColor } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Mask } from '#engine/mask/Mask';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import type { GrayEffect } from '#extension/effect/GrayEffect';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { nameColor } from '../../common/nameColor';
import { HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { MagicalModule, NOTHING_TO_CLAIM } from '../../gear/MagicalModule';
import { HeroDermaModule } from '../../hero/derma/HeroDermaModule';
import { HeroModule } from '../../hero/HeroModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';
import { HandBookEventType, HandBookModule } from '../HandBookModule';
import { claimNextPoint } from './claimNextPoint';
import { type HandBookEntry, HandBookItemState } from './HandBookEntry';
import type { HandBookStarComp } from './HandBookStarComp';
import { openItemDetails } from './openItemDetails';
import './HandBookStarComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookItemComp: HandBookItemComp;
  }
}

/** Figures stand on the name plate, icons are centred. */
const FIGURE_TRANSFORM = { scale: 0.54, y: 52 } as const;
/** Skins are shown larger, because they need no space for stars. */
const SKIN_TRANSFORM = { scale: 0.56, y: 40 } as const;
const ICON_TRANSFORM = { scale: 1.3, y: 26 } as const;

/** Columns that all tables of collectable items have. */
interface ItemColumns {
  readonly color: number;
  readonly starPoint: number;
  readonly profession?: number;
}

interface StampContent {
  readonly name: string;
  /** Path of the picture, relative to the folder for external pictures. */
  readonly icon: string;
  readonly transform: { readonly scale: number; readonly y: number };
  readonly hasPoint: boolean;
  /** Whether the point that can be claimed is the item's first one. */
  readonly isFirst: boolean;
}

const BLACK_TINT = 0x000000;
const NORMAL_TINT = 0xffffff;
/** Colour of the name while the first point hasn't been claimed. */
const UNCLAIMED_NAME_COLOR = 0xbdb6ae;

/**
 * Stamp of an item in the album, and the points that the item adds to the score. The picture is black until the player
 * has claimed the item's first point.
 */
@RefClass
export class HandBookItemComp extends BaseItemRenderComponent<HandBookEntry | null> {
  hero_icon: GameSprite | null = null;
  hero_iconBg: Node | null = null;
  lb_name: Label | null = null;
  lb_num: Label | null = null;
  btnGet: GameButton | null = null;
  gameBtn: GameButton | null = null;
  grayEffect: GrayEffect | null = null;
  btnGrayEffect: GrayEffect | null = null;
  heroStarNew: HandBookStarComp | null = null;
  professionalIcon: GameSprite | null = null;
  /** Position from which stars fly to the score when points are claimed. */
  animStartPos: Node | null = null;
  redPoint: Node | null = null;
  /** The whole stamp. It is hidden in the empty cells of the last row. */
  stamp: Node | null = null;
  /** Shines around a stamp whose first point can be claimed. */
  glow: Node | null = null;
  glints: Node | null = null;
  /** Clips a black figure to its frame. */
  cut: Mask | null = null;
  /** Number of stars of the relic that the stamp shows. */
  _magicStarLevel = 0;
  private hasPoint = false;

  override onEnable(): void {
    this.listen(this.gameBtn!, BtnEventType.OnTouchTap, () => this.data && openItemDetails(this.data));
    this.listen(this.btnGet!, BtnEventType.OnTouchTap, this.claimPoint);
  }

  override dataChanged(): void {
    const { data } = this;
    for (const node of [this.stamp, this.btnGet?.node]) if (node) node.active = data !== null;
    if (!data) return;
    if (data.type === Entity.EEntityTypeHero) this.updateHeroItem(data);
    else if (data.type === Entity.EEntityTypeHeroArtifact) this.updateToyItem(data);
    else if (data.type === Entity.EEntityTypeMagical) this.updateMagic(data);
    else this.updateSkinItem(data);
  }

  updateHeroItem({ code, handBookState }: HandBookEntry): void {
    const row = HeroLO.get(code);
    const avatarRow = AvatarLO.get(row?.avatarCode ?? 0);
    if (!row || !avatarRow) return;
    const hasPoint = HeroModule.Ins.checkHeroHasPoint(code);
    const isFirst = handBookState === HandBookItemState.canActive || HeroModule.Ins.checkOneHeroIsFirstGetPoint(code);
    this.showStamp(row, {
      name: avatarRow.name,
      icon: avatarRow.avatarFull,
      transform: FIGURE_TRANSFORM,
      hasPoint,
      isFirst,
    });
    this.showStars(row.initStar, hasPoint && !isFirst);
  }

  updateToyItem({ code }: HandBookEntry): void {
    const row = HeroArtifactLO.get(code);
    if (!row) return;
    const hasPoint = HeroArtifactModule.Ins.checkArtifactHasPoint(code);
    const isFirst = HeroArtifactModule.Ins.checkOneArtifactIsFirstGetPoint(row.subType);
    this.showStamp(row, { name: row.name, icon: row.icon, transform: ICON_TRANSFORM, hasPoint, isFirst });
    this.showStars(row.sectionLevel, hasPoint && !isFirst, false);
  }

  updateMagic({ code, get }: HandBookEntry): void {
    const row = MagicalLO.get(code);
    if (!row) return;
    const [claimable, reached] = get ? MagicalModule.Ins.checkMagicHasCanReceive(code) : [NOTHING_TO_CLAIM, 0];
    const hasPoint = claimable !== NOTHING_TO_CLAIM;
    const isFirst = !MagicalModule.Ins.checkMagicIsFirstReceive(code);
    this._magicStarLevel = hasPoint ? claimable : reached;
    this.showStamp(row, { name: row.name, icon: row.icon, transform: ICON_TRANSFORM, hasPoint, isFirst });
    this.showStars(this._magicStarLevel, hasPoint && !isFirst && claimable > 0, false);
  }

  updateSkinItem({ type, code }: HandBookEntry): void {
    const isOfHero = type === Entity.EEntityTypeDerma;
    const { starPoint = 0 } = (isOfHero ? HeroDermaLO.get(code) : SummonerDermaLO.get(code)) ?? {};
    const avatarRow = AvatarLO.get(code);
    if (!avatarRow) return;
    const hasPoint = (isOfHero ? HeroDermaModule : SummonerSkinModule).Ins.checkSkinHasPoint(code);
    const { name, avatarFull: icon, dermaColor: color } = avatarRow;
    this.showStamp({ color, starPoint }, { name, icon, transform: SKIN_TRANSFORM, hasPoint, isFirst: true });
    this.heroStarNew!.node.active = false;
  }

  private showStamp(
    { color, starPoint, profession = 0 }: ItemColumns,
    { name, icon, transform, hasPoint, isFirst }: StampContent,
  ): void {
    const isDark = !this.data?.get || (hasPoint && isFirst);
    const { smallIcon } = PROFESSION_CONFIG[profession] ?? PROFESSION_CONFIG[0];
    const picture = this.hero_icon!;
    picture.replace(ResPathUtils.getShuzhiPath(icon));
    Object.assign(picture.node, { color: isDark ? BLACK_TINT : NORMAL_TINT, ...transform });
    this.cut!.enabled = isDark;
    this.grayEffect!.enabled = isDark;
    this.hero_iconBg!.color = Number.parseInt((isDark ? '#5D5D5D' : getHeroBgByColor(color)).slice(1), 16);
    this.lb_name!.string = name;
    this.lb_name!.color = isDark ? UNCLAIMED_NAME_COLOR : nameColor(color);
    this.lb_num!.string = `+${starPoint}`;
    this.professionalIcon!.node.active = smallIcon !== '';
    if (smallIcon) this.professionalIcon!.source = smallIcon;
    this.glow!.active = this.glints!.active = hasPoint && isFirst;
    this.btnGrayEffect!.enabled = !hasPoint;
    this.redPoint!.opacity = hasPoint ? 255 : 0;
    this.hasPoint = hasPoint;
  }

  /** Shows the stars of the item. A star that can still be claimed isn't filled yet. */
  private showStars(stars: number, isCanUpStar: boolean, forHero = true): void {
    this.heroStarNew!.node.active = true;
    this.heroStarNew!.setData(isCanUpStar ? stars - 1 : stars, forHero, false, isCanUpStar);
  }

  /** Claims all available points of the stamp, one after another. */
  private claimPoint(): void {
    const { data } = this;
    if (!data || !this.hasPoint || !this.enabledInHierarchy) return;
    const name = this.lb_name!.string;
    claimNextPoint(data, () => {
      // Does nothing if the cell already shows another item.
      if (this.data !== data || !this.enabledInHierarchy) return;
      HandBookModule.Ins.dispatchEvent(HandBookEventType.PointsClaimed, this.animStartPos!.toWorld(0, 0));
      this.stamp!.scale = 1.12;
      const claimNext = () => this.lb_name!.string === name && this.claimPoint();
      tween(this.stamp!).to(0.25, { scale: 1 }, { easing: 'outBack' }).call(claimNext).start();
    });
  }
}

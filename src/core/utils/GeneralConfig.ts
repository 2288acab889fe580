import { TEAM_ATTRIBUTE_OFFSET } from '#config/growth/attributes';
import { EntityLO, type EntityTriple, findEntityLoader } from '#config/schema/entities';
import { ATTR_CONFIG } from '#define/Attribute';
import { COLOR_2_FONT_COLOR } from '#define/Quality';
import { engine } from '#engine/frame/Engine';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { Mathf } from './Mathf';
import { NumberFormatUtils } from './NumberFormatUtils';

/**
 * Pictures of the stars. Every five stars the next picture is used. Star counts outside the range use the first
 * picture.
 */
const STAR_IMAGES = ['xingxing', 'xxzi', 'xxcheng', 'xxhong', 'dxxjin', 'dxxzi', 'dxxcheng', 'dxxhong'];

/** Distance in pixels from a detail pop-up to the node that opened it, and to the edges of the screen. */
const POPUP_MARGIN = 12;

/** Formats attributes and stars, and finds the names and icons of entities. */
export class GeneralConfig {
  /** Stored value that stands for 100 %, for attributes in percent. */
  static readonly denominator = 10000;
  /** Stored value that stands for 1, for attributes that aren't in percent. */
  static readonly scaleRatio = 100;
  private static readonly _tempPos = { x: 0, y: 0 };

  static getColorByColor(color: number): string {
    return COLOR_2_FONT_COLOR[color] ?? COLOR_2_FONT_COLOR[0];
  }

  static isWholeAttrType(type: number): boolean {
    return type > TEAM_ATTRIBUTE_OFFSET;
  }

  static getAttrName(type: number): string {
    return ATTR_CONFIG[type]?.name ?? 'key error';
  }

  static getAttrIcon(type: number): string {
    return ATTR_CONFIG[type]?.icon ?? '';
  }

  static getAttrValue(type: number, value: number | undefined, decimals = 2): number {
    if (!value || value <= 0) return 0;
    return ATTR_CONFIG[type]?.isRatio
      ? Mathf.floor((100 * value) / GeneralConfig.denominator, decimals)
      : Math.floor(value / GeneralConfig.scaleRatio);
  }

  static getAttrSuffix(type: number): string {
    return ATTR_CONFIG[type]?.isRatio ? '%' : '';
  }

  static getAttrValueStr(type: number, value: number | undefined, decimals?: number): string {
    return GeneralConfig.getAttrValue(type, value, decimals) + GeneralConfig.getAttrSuffix(type);
  }

  /** Like `getAttrValueStr`, but shortens large flat values, for example to 12.3万. */
  static getAttrShortStr(type: number, value: number | undefined, decimals?: number): string {
    const displayedValue = GeneralConfig.getAttrValue(type, value, decimals);
    const suffix = GeneralConfig.getAttrSuffix(type);
    return suffix ? displayedValue + suffix : NumberFormatUtils.formatNumStyle1(displayedValue);
  }

  /** Text like "攻击+120". */
  static getAttrBonusStr(type: number, value: number | undefined): string {
    return `${GeneralConfig.getAttrName(type)}+${GeneralConfig.getAttrShortStr(type, value)}`;
  }

  /** Adds the values of both lists by type. If `first` contains a type twice, only the later value counts. */
  static AttrAddAttr(first: AttrList, second: AttrList): [type: number, value: number][] {
    const sums = new Map<number, number>();
    for (const [type, value] of first) sums.set(Number(type), toInteger(value));
    for (const [type, value] of second) sums.set(Number(type), (sums.get(Number(type)) ?? 0) + toInteger(value));
    return [...sums].sort(([a], [b]) => a - b);
  }

  /** Returns the space in pixels between two stars on an item cell. It is negative, because the stars overlap. */
  static getHeroStarGapForBaseItem(stars: number): number {
    return stars > 20 ? -27 : -10;
  }

  static getHeroStarInfo(stars: number): { src: string; num: number } {
    const image = STAR_IMAGES[Math.ceil(stars / 5) - 1] ?? STAR_IMAGES[0];
    return {
      src: ResPathUtils.getCommonTexturePath(`star/common_img_${image}`),
      num: stars <= 0 ? 0 : stars % 5 || 5,
    };
  }

  /** Name and icon of an entity from its table. */
  static getEntityConfigByCode(type: number, code: number): { name: string; icon: string } | undefined {
    const loader = findEntityLoader({ type, code });
    return loader?.isKnown ? { name: loader.name, icon: loader.iconName } : undefined;
  }

  /** Converts rewards to the entries that lists of item cells expect. */
  static convertRewardList(rewards: readonly EntityTriple[] | undefined): EntityLO[] {
    return rewards?.map((triple) => new EntityLO(...triple)) ?? [];
  }

  /**
   * Places a detail pop-up above the node that opened it, or below if there is no space, and always inside the screen.
   */
  static setItemDetailViewPos(opener: Rect, node: Node): void {
    const { viewport } = engine;
    const { width, height } = node;
    const right = viewport.width / 2 - POPUP_MARGIN - width / 2;
    const top = viewport.height / 2 - viewport.safeTop - POPUP_MARGIN - height / 2;
    const bottom = -viewport.height / 2 + viewport.safeBottom + POPUP_MARGIN + height / 2;
    const centerYAbove = opener.y + opener.height + POPUP_MARGIN + height / 2;
    const centerX = Mathf.clamp(opener.x + opener.width / 2, -right, right);
    const centerY = centerYAbove <= top ? centerYAbove : Mathf.clamp(opener.y - POPUP_MARGIN - height / 2, bottom, top);

    const position = GeneralConfig._tempPos;
    node.parent?.toLocal(centerX, centerY, position);
    node.setPosition(position.x + (node.anchorX - 0.5) * width, position.y + (node.anchorY - 0.5) * height);
  }
}

type AttrList = readonly (readonly [type: number | string, value: number | string])[];

const toInteger = (value: number | string): number => Math.trunc(Number(value)) || 0;

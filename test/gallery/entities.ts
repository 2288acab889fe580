/*
 * Stands in for the entity feature, so that item cells can be shown without the game's tables. A
 * fixed list describes the things, and a record refers to one by its position. Once
 * `offerSampleEntities` has run, a lookup through the entity service creates a loader, which turns
 * a record into the look of a cell.
 */
import { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import type { ItemLoader } from '#component/item/entities';
import { type EntityRecord, offerEntityService } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BaseItemType, ITEM_COLOR_2_FRAME, ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';

/** What the examples show; the code of a thing is its place here, and its colour counts from 1 for white. */
// biome-ignore format: one thing a line
const things: readonly [name: string, icon: string, color: number, owned: number, stars: number][] = [
  ['狗王金冠', 'crown', 7, 1, 5],
  ['翡翠飞龙', 'dragon', 7, 3, 4],
  ['烈焰之心', 'flame', 6, 12, 3],
  ['燃烧的爱', 'heart_of_fire', 6, 8, 3],
  ['火山结晶', 'volcano', 6, 2, 2],
  ['旭日徽章', 'sun', 5, 36, 2],
  ['百花蜜罐', 'honey', 5, 24, 0],
  ['冠军奖杯', 'trophy', 5, 5, 1],
  ['藏宝钥匙', 'key', 5, 18, 0],
  ['占卜水晶', 'crystal_ball', 4, 66, 0],
  ['星辰魔杖', 'wand', 4, 9, 1],
  ['紫晶葡萄', 'grapes', 4, 120, 0],
  ['守护指环', 'ring', 4, 7, 0],
  ['钻石', 'diamond', 3, 240, 0],
  ['活力药剂', 'potion', 3, 99, 0],
  ['霜之花', 'snowflake', 3, 58, 0],
  ['清泉之滴', 'water', 3, 412, 0],
  ['幸运草', 'clover', 2, 36, 0],
  ['嫩芽', 'seedling', 2, 77, 0],
  ['青苹果', 'apple', 2, 150, 0],
  ['磨牙骨头', 'bone', 1, 999, 0],
  ['山石', 'stone', 1, 120000, 0],
  ['旧卷轴', 'scroll', 1, 64, 0],
  ['木料', 'wood', 1, 8600, 0],
  ['齿轮', 'gear', 1, 320, 0],
];

/** A thing of the examples, as the entity feature would describe one of the game. */
class SampleLoader implements ItemLoader {
  readonly type: number;
  readonly code: number;
  readonly num: number;
  readonly name: string;
  readonly icon: string;
  readonly color: number;
  readonly hasNum: number;
  private readonly stars: number;

  constructor(readonly entity: EntityRecord) {
    const { code, num } = entity;
    // Codes beyond the list start again from its beginning: with 25 things, code 27 shows the
    // thing at place 2, the flame.
    const [name, icon, color, owned, stars] = things[code % things.length];
    this.type = entity.type;
    this.code = code;
    // Only a record without a number falls back to the owned amount; an explicit 0 stays 0.
    this.num = num ?? owned;
    this.name = name;
    this.icon = ResPathUtils.getShuzhiPath(icon);
    this.color = color;
    this.hasNum = owned;
    this.stars = stars;
  }

  /**
   * Starts from a fresh `BaseItemRenderData` and changes just what applies, so a thing without
   * stars keeps the default `starInfo`. The frame comes from the table for the cell's size, looked
   * up by colour.
   */
  getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const frames = itemType === BaseItemType.Plus ? ITEM_COLOR_2_FRAME_PLUS : ITEM_COLOR_2_FRAME;
    const look = new BaseItemRenderData();
    const { icon, name, num, stars } = this;
    const gap = GeneralConfig.getHeroStarGapForBaseItem(stars);
    Object.assign(look, { icon, name, num, frame: frames[this.color] });
    // Only the larger cell needs its stars moved.
    if (itemType === BaseItemType.Plus) look.starPos.y = -54;
    // Heroes and runes get fixed sample levels, because a record holds none.
    if (this.type === EEntityType_Common_Enum.EEntityTypeHero) look.level = 68;
    if (this.type === EEntityType_Common_Enum.EEntityTypeRune) look.runeLevel = 3;
    if (stars > 0) look.starInfo = { starLevel: stars, gap };
    return look;
  }

  showDetails(): void {
    PopMgr.Ins.show(this.name);
  }
}

/**
 * The position becomes the code, which is how `SampleLoader` finds the thing again: the flame gets
 * code 2 and number 12.
 */
export const sampleItems = (): EntityRecord[] =>
  things.map(([, , , num], code) => ({ type: EEntityType_Common_Enum.EEntityTypeItem, code, num }));

/**
 * Call this before a view asks for loaders. Costs always count as covered here.
 */
export function offerSampleEntities(): void {
  offerEntityService({ getDataLoader: (entity) => new SampleLoader(entity), checkEnough: () => true });
}

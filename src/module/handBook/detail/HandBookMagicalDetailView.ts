/*
 * Fills the relic panel from table rows. The basic block shows the attributes at level 1. For the
 * starred block and the skills, `findMaxStarRow` finds the last star row of each start position,
 * and the row then goes to one of the two, depending on whether it has a skill.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import type { SkillItem } from '#component/widget/SkillItemComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { EntityRecord } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { MagicalLO, type MagicalPositionAttrLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

export interface MagicalDetailData {
  readonly data: Pick<EntityRecord, 'code'>;
}

/** Shows a relic with the values of the tables, not one that the player owns. */
@RefClass
export class HandBookMagicalDetailView extends BasePanel<MagicalDetailData> {
  override readonly skinName = 'handBook/prefabs/handBookMagicalDetailView';
  /**
   * Kept for the preview button, whose handler is set up in `addEvents` but must open the relic
   * shown at the time of the tap.
   */
  private code = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_preview', () => JumpMgr.Ins.jumpTo('HandBookMagicAttrDetailView', { code: this.code }));
  }

  override updateView({ data: { code } }: MagicalDetailData): void {
    this.code = code;
    const row = MagicalLO.get(code);
    if (!row) return;
    this.component('cell', BaseItem).loader =
      EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeMagical, code) ?? null;
    this.label('lb_name').string = row.name;
    this.label('lb_quality').string = `品质：${COLOR_CONFIG[row.color]?.qualityName ?? ''}`;
    this.label('lb_desc').string = row.desc;
    this.showAttributes('basic', Json.parse(MagicalUtil.getMagicalLevelCfg(code, 1)?.attr) ?? []);

    // A position without any star row yields an empty array, which `flatMap` drops.
    const positions = MagicalUtil.getStartPositions(code).flatMap(({ id }) => findMaxStarRow(id) ?? []);
    // The sentence gives one number for every position and takes it from the first, so it relies
    // on all positions having the same maximum. Without positions it shows 0.
    this.label('lb_stars').string = `每个位置升到${positions[0]?.level ?? 0}星时`;
    // A row with a skill adds nothing here, even if its `attr` column is filled; it is listed
    // among the skills below.
    this.showAttributes(
      'starred',
      positions.flatMap(({ skill, attr }) => (skill ? [] : (Json.parse(attr) ?? []))),
    );
    this.component('skills', ListView).dataProvider = positions.flatMap(({ skill }): SkillItem[] =>
      skill ? [{ code: skill }] : [],
    );
  }

  private showAttributes(block: string, attrs: AttrList): void {
    this.component(block, ListView).dataProvider = toHeroAttrs(attrs, '+');
  }
}

/** Returns the table row of an attribute for the highest number of stars. */
function findMaxStarRow(id: number): MagicalPositionAttrLO | undefined {
  let row = MagicalUtil.getMagicalAttrUpStarCfg(id, 1);
  // Climbs one star at a time until a lookup finds nothing. With rows for 1, 2 and 3 stars, the
  // lookup for 4 ends the loop and row 3 is returned. A gap in the levels would end the climb
  // early, and without a row for 1 star the result is undefined.
  for (let next = row; next; next = MagicalUtil.getMagicalAttrUpStarCfg(id, next.level + 1)) row = next;
  return row;
}

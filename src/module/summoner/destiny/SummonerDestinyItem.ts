/*
 * Draws one entry of the destiny path and opens the detail panel of its point when tapped. The
 * methods from `ground` to `selectEffect` bear the names of the nodes in the point's layout and
 * return the properties for these nodes. A point shows either its skill or its first attribute;
 * the elements of the other kind get empty strings.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { SummonerDestinyLO } from '#config/tables/summoner';
import { JumpMgr } from '#core/jump/JumpMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { getSkillIconPath, skillOfPoint } from '../skills/destinySkills';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerDestinyItem: SummonerDestinyItem;
  }
}

/**
 * With three lit points, the entries 0 to 2 are `actived` and entry 3 is `selected`.
 */
export interface DestinyEntry {
  readonly point: SummonerDestinyLO;
  readonly actived: boolean;
  /** Whether this is the next point to light. */
  readonly selected: boolean;
}

/** Destiny point: a star that adds attributes, or a moon that teaches a skill. */
@RefClass
export class SummonerDestinyItem extends ListItemRenderComponent<DestinyEntry | undefined> {
  override onLoad(): void {
    this.touchEnable = true;
  }

  override onTouch(): void {
    JumpMgr.Ins.jumpTo('SummonerSkillDetailPanel', { code: this.data?.point.code });
  }

  /**
   * A lit point with a skill gets `summoner/ui/lesson`, and an unlit point without one gets
   * `summoner/ui/star_dark`.
   */
  ground() {
    const name = this.skill ? 'lesson' : 'star';
    return { source: `summoner/ui/${name}${this.data?.actived ? '' : '_dark'}` };
  }

  attrIcon() {
    const [type] = this.attribute ?? [];
    return { source: type ? GeneralConfig.getAttrIcon(type) : '', opacity: this.opacity };
  }

  attrItem() {
    const [type, value] = this.attribute ?? [];
    return {
      string: type ? GeneralConfig.getAttrBonusStr(type, value) : '',
      opacity: this.opacity,
    };
  }

  skillIcon() {
    return { source: this.skill ? getSkillIconPath(this.skill.id) : '', opacity: this.opacity };
  }

  skillName() {
    return { string: this.skill?.name ?? '', opacity: this.opacity };
  }

  selectImg() {
    return { active: this.data?.selected === true };
  }

  selectEffect() {
    return { active: this.data?.selected === true };
  }

  private get skill() {
    return this.data && skillOfPoint(this.data.point);
  }

  /**
   * `baseAttr` is JSON text with a list of type and value pairs, of which only the first is shown.
   */
  private get attribute() {
    return this.skill ? undefined : Json.parse(this.data?.point.baseAttr)?.[0];
  }

  /**
   * The next point to light is as opaque as the lit ones, although its ground is still dark.
   */
  private get opacity(): number {
    return this.data?.actived || this.data?.selected ? 255 : 165;
  }
}

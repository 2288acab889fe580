import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import { GroupOpacity } from '#engine/render/GroupOpacity';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BattleEntityType } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BANNER_DISTANCE, BANNER_HEIGHT } from './bannerPosition';
import { PortraitCache } from './PortraitCache';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    YellSkillEffect: YellSkillEffect;
  }
}

/** Seconds in which the banner slides in. */
const SLIDE_IN_TIME = 0.3;
/** Seconds in which the banner slides out. */
const SLIDE_OUT_TIME = 0.2;
/** Pixels that the banner moves when it slides in or out. */
const SLIDE_DISTANCE = 80;

/** Height of the portrait in pixels, from the chest to the top of the head. */
const PORTRAIT_HEIGHT = 177;
/** Maximum scale of the portrait. */
const MAX_PORTRAIT_SCALE = 0.75;

/** Banner that announces the skill a unit is about to use. */
@RefClass
export class YellSkillEffect extends BaseComponent {
  role: GameSpine | null = null;
  skill_name: Node | null = null;
  lb_name: Label | null = null;
  private readonly portraits = new PortraitCache();
  private slideTween: Tween | null = null;
  private currentOpacity = 255;

  /** Opacity of the whole banner, 0 to 255. */
  get opacity(): number {
    return this.currentOpacity;
  }

  set opacity(opacity: number) {
    this.currentOpacity = opacity;
    if (opacity < 255) GroupOpacity.of(this.node).opacity = opacity;
    else GroupOpacity.removeFrom(this.node);
  }

  override onLoad(): void {
    this.role?.setLoadCompletedHandle(() => this.scalePortrait());
  }

  /** Preloads the portraits of units that may use skills. */
  preloadPortraits(entities: readonly BattleEntityData[]): void {
    const skillUsers = entities.filter(({ entityType }) => entityType !== BattleEntityType.TORCH);
    this.portraits.keepOnly(new Set(skillUsers.map(({ model }) => model)));
  }

  /** Shows the banner for `seconds` of `clock`. Replaces a banner that is still visible. */
  show({ model, direction }: BattleEntityData, skillId: number, seconds: number, clock: TweenGroup): void {
    this.clear();
    const { node } = this;
    if (this.lb_name) this.lb_name.string = SkillBaseLO.get(skillId)?.name || '占位技能名';
    this.role?.replace(model && ResPathUtils.getCharacterPath(model));
    node.scaleX = direction;
    // Mirrors the text a second time if the banner is mirrored, so that the text can be read.
    if (this.skill_name) this.skill_name.scaleX = direction;
    node.setPosition(-direction * (BANNER_DISTANCE + SLIDE_DISTANCE), BANNER_HEIGHT);
    node.active = true;
    this.opacity = 0;
    const x = direction * SLIDE_DISTANCE;
    this.slideTween = tween(node)
      .parallel(
        tween(node).by(SLIDE_IN_TIME, { x }, { easing: 'outCubic' }),
        tween<YellSkillEffect>(this).to(SLIDE_IN_TIME, { opacity: 255 }, { easing: 'outCubic' }),
      )
      .delay(seconds - SLIDE_IN_TIME - SLIDE_OUT_TIME)
      .parallel(
        tween(node).by(SLIDE_OUT_TIME, { x }, { easing: 'inCubic' }),
        tween<YellSkillEffect>(this).to(SLIDE_OUT_TIME, { opacity: 0 }, { easing: 'inCubic' }),
      )
      .call(() => this.clear())
      .start(clock);
  }

  clear(): void {
    this.slideTween?.stop();
    this.slideTween = null;
    this.opacity = 255;
    this.node.active = false;
  }

  protected override dispose(): void {
    this.portraits.keepOnly(new Set());
  }

  /** Scales the portrait so that tall and small characters reach the same height. */
  private scalePortrait(): void {
    const { role } = this;
    const top = 0.6 * (role?.findBone('top')?.y ?? 0);
    const chestY = role?.findBone('hit')?.y ?? 0;
    if (!role || top <= chestY) return;
    const scale = Math.min(MAX_PORTRAIT_SCALE, PORTRAIT_HEIGHT / (top - chestY));
    role.node.scale = scale;
    role.node.y = PORTRAIT_HEIGHT - top * scale;
  }
}

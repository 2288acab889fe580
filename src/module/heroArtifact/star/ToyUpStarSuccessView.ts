/*
 * Shows the result of a star that a toy has just received. The data holds the toy as it was before
 * the star, and the row of the new star is looked up from it with `getNextToy`. `initRunData`
 * first fills in what doesn't depend on the change, then `showChange` sets stars, attributes and
 * skills and fits the certificate's height to them. If there is no next row, the parts about the
 * change stay hidden.
 */
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { getNextToy } from '#config/growth/gear/toys';
import { HeroArtifactLO } from '#config/tables/toy';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { nameColor } from '../../common/nameColor';
import { playNewStar } from '../../growth/playNewStar';
import { findChangedSkill, type ToyAttribute } from '../toyAttributes';
import './ToyUpStarPropertyComp';

export interface ToyStarChange {
  /** The toy as it was before its new star. */
  readonly toyInfo: Toy;
  /**
   * Rows computed before the star was given, so they still hold both the old and the new values.
   */
  readonly mainList: readonly ToyAttribute[];
}

const QUALITY_BADGES: Readonly<Record<number, string>> = { 5: 'jingying', 6: 'chuanshuo' };
/**
 * A colour without an entry gets the badge 'xiyou'; colour 5 gives
 * 'toyMain/ui/hdxwj_img_jingying'.
 */
const qualityBadgeOf = (color: number): string => `toyMain/ui/hdxwj_img_${QUALITY_BADGES[color] ?? 'xiyou'}`;

/**
 * Height of one attribute row. It must equal the row height in this view's layout, or the list and
 * the certificate no longer fit the rows.
 */
const LINE_HEIGHT = 40;
/**
 * Height in pixels of a certificate with two attributes. `skills` is the height of the part about skills, which is left
 * out if the toy has no skills.
 */
const CERTIFICATE = { height: 600, skills: 180 };

/** Celebrates a toy's new star with a certificate. */
@RefClass
export class ToyUpStarSuccessView extends BasePanel<ToyStarChange> {
  override readonly skinName = 'toyMain/prefabs/view/toyUpStarSuccessView';
  override readonly isCelebration = true;
  override openSound = AudioConfig.StarUp;

  /** The backdrop isn't part of the entrance animation, because it fades in by itself. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  override addEvents(): void {
    this.onTap('closeNode', this.close);
  }

  override initRunData({ toyInfo, mainList }: ToyStarChange): void {
    const row = HeroArtifactLO.get(toyInfo.code ?? 0);
    // A toy without a table row leaves the view as the layout made it, without title effects.
    if (!row) return;
    this.playTitleEffects();
    this.updateBaseInfo(row);
    // `row` belongs to the old star, so `next` is the star that the toy has now, not one that is
    // still to come.
    const next = getNextToy(row.code);
    for (const name of ['starLine', 'propertyList', 'skills']) this.node(name).active = next !== undefined;
    if (next) this.showChange(row, next, mainList);
  }

  updateBaseInfo({ name, color, iconBig }: HeroArtifactLO): void {
    this.label('toyName').string = name;
    this.label('toyName').color = nameColor(color);
    this.sprite('toyIcon').replace(ResPathUtils.getShuzhiPath(iconBig));
    this.sprite('qualityImg').replace(qualityBadgeOf(color));
    this.label('qualityTxt').string = COLOR_CONFIG[color]?.qualityName ?? '';
  }

  /** Plays the effects of the title. Only the last one loops. */
  private playTitleEffects(): void {
    for (const [i, isLoop] of [false, false, true].entries()) {
      // The index is zero-based but the names count from 1: i = 2 plays 'ui_shengxingchenggong_03'
      // on `effect3`, as the looping one.
      this.component(`effect${i + 1}`, GameSpine).play(`ui_shengxingchenggong_0${i + 1}`, isLoop, true);
    }
  }

  private showChange(row: HeroArtifactLO, next: HeroArtifactLO, mainList: readonly ToyAttribute[]): void {
    this.component('curStars', HeroStarComponent).setData(row.sectionLevel);
    const stars = this.component('upStars', HeroStarComponent);
    stars.setData(next.sectionLevel);
    // Runs after `setData`, so that the new star count is already set when the new star is played.
    playNewStar(stars);
    // Copies the list, because `mainList` is read-only and belongs to the caller.
    this.component('content', ListView).dataProvider = [...mainList];
    this.node('propertyList').height = LINE_HEIGHT * mainList.length;

    const skills = findChangedSkill(row, next);
    // Only the opacity changes here; `initRunData` has already made the node active.
    this.node('skills').opacity = skills ? 255 : 0;
    for (const [i, name] of ['curSkill', 'upSkill'].entries()) {
      if (skills) this.component(name, SkillItemComponent).setData({ code: skills[i], showSkillType: false });
    }
    const { height, skills: skillsHeight } = CERTIFICATE;
    // The base height already includes two attributes and the skills. Three attributes with skills
    // give 600 - 0 + 40 = 640; one attribute without skills gives 600 - 180 - 40 = 380.
    this.node('bg1').height = height - (skills ? 0 : skillsHeight) + LINE_HEIGHT * (mainList.length - 2);
  }
}

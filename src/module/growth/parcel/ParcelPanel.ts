/*
 * Stages a reveal in two phases. `updateView` hides the content, fills it from the subclass's
 * `getContent` and starts the opening effect. When that effect completes, or after the timeout,
 * `showContent` makes everything visible and unlocks closing. `isContentShown` lets just the first
 * of these two triggers through. The node names used here have to match those in `parcelScreen`.
 */
import { ListView } from '#component/list/ListView';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import { PopUpAnimation } from '#component/widget/PopUpAnimation';
import type { AttrList } from '#config/tables/attribute';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { PROFESSION_CONFIG } from '#define/Profession';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { nameColor } from '../../common/nameColor';
import { CheeringTeam } from './CheeringTeam';
import { rarityArt } from './rarityArt';

/** Maximum number of seconds to wait for the parcel's effect before the parcel opens. */
const OPENING_TIMEOUT = 2;

/** Nodes that are hidden until the parcel is open. */
const CONTENT_NODES = [
  ...['heroBgImg', 'effect1', 'pack', 'parcelBack', 'modelGroup', 'boxImg'],
  ...['heroAttrBg', 'effect2', 'titleEffect'],
];

export interface ParcelContent {
  /** Code of the hero; undefined for the player's leader. */
  readonly heroCode?: number;
  /**
   * Selects the art through `rarityArt` and colours the name.
   */
  readonly quality: number;
  readonly name: string;
  /** Name of the character's model. */
  readonly model: string;
  readonly attr: AttrList;
  readonly attrPrefix?: string;
  readonly profession?: number;
  readonly race?: number;
}

/** A new hero, or one with a new skin, jumps out of a parcel while the team cheers. */
export abstract class ParcelPanel<D> extends BasePanel<D> {
  override readonly isCelebration = true;
  override openSound = AudioConfig.Rare;
  override darkAlpha = 0.8;
  /**
   * Set by `fillParcel`. `qualityConfig` derives its art from this field on each read, so the
   * field has to be current before any read.
   */
  private _curQuality = 0;
  private isContentShown = false;
  private openingTimer = 0;

  /** Returns what the panel shows, or undefined if the tables don't contain the hero or skin. */
  protected abstract getContent(data: D): ParcelContent | undefined;
  /**
   * Hook for subclasses, called as the last step of `showContent`, when the content is visible and
   * the panel can be closed.
   */
  protected onContentShown(): void {}

  get qualityConfig() {
    return rarityArt(this._curQuality);
  }

  /** The parcel has its own opening animation. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
  }

  /**
   * Hiding comes before filling, so that a repeated update starts again from a closed parcel.
   * Without content no opening runs and `showContent` isn't called, so the close button has to
   * appear here; tapping the mask stays disabled.
   */
  override updateView(data: D): void {
    const content = this.getContent(data);
    this._prepareAnim();
    if (content) {
      this.fillParcel(content);
      this.playOpening();
    } else this.node('closeBtn').active = true;
  }

  /**
   * Detaches the listener, so that the effect's completion can't call `showContent` once the panel
   * has closed.
   */
  override onClose(): void {
    this.component('openEffect', GameSpine).setCompleteListener(null);
  }

  /**
   * Resets what `showContent` changes. The pop-up animations are switched off together with their
   * nodes, so that they start when the parcel opens and don't play unseen.
   */
  _prepareAnim(): void {
    this.isContentShown = false;
    this.isClickMaskerToClose = false;
    this.node('closeBtn').active = false;
    for (const name of CONTENT_NODES) {
      const node = this.node(name);
      node.renderable = false;
      for (const popUp of node.getComponentsInChildren(PopUpAnimation)) popUp.enabled = false;
    }
  }

  /** Fills the panel while the parcel is still closed, so that everything can load. */
  private fillParcel({ heroCode, quality, name, model, attr, attrPrefix, profession, race }: ParcelContent): void {
    // Has to precede the read of `qualityConfig` in the next line. Quality 5, for example, gives
    // the second entry of the art list; quality 7 lies past its end and gets the last entry's
    // effects with its own badge.
    this._curQuality = quality;
    const { icon, titleBg, effect1, effect2 } = this.qualityConfig;
    this.sprite('titleBg').source = titleBg;
    this.sprite('heroQualityImg').source = icon;
    this.label('heroName').string = name;
    this.label('heroName').color = nameColor(quality);
    // Undefined and 0 both count as no profession. Any other value needs an entry in
    // `PROFESSION_CONFIG`, because `icon` is read without a check.
    this.sprite('heroProfessionImg').replace(profession ? PROFESSION_CONFIG[profession].icon : '');
    this.sprite('heroRaceGroup').replace(race ? `hero/ui/newHeroGet/race_${race}` : '');
    this.component('heroDynamicModel', HeroDynamicModel).model = ResPathUtils.getCharacterPath(model);
    // Without a hero code, as for the leader, nobody is left out of the team.
    this.component('pack', CheeringTeam).showTeam(heroCode);
    this.component('heroAttrList', ListView).dataProvider = toHeroAttrs(attr, attrPrefix);
    this.playEffect('effect1', effect1, true);
    this.playEffect('effect2', effect2, true);
  }

  /**
   * Starts the opening effect and arms both triggers of `showContent`: the effect's completion and
   * a timer, so the parcel still opens if the completion doesn't come in time.
   */
  private playOpening(): void {
    const openingEffect = this.playEffect('openEffect', this.qualityConfig.openEffect, false);
    // An earlier opening has faded this node to 0.
    openingEffect.node.opacity = 255;
    openingEffect.setCompleteListener(() => this.showContent());
    // A timer left from an earlier update would open the new parcel too soon.
    this.stopTimer(this.openingTimer);
    this.openingTimer = this.runLater(OPENING_TIMEOUT, this.showContent);
  }

  private playEffect(name: string, source: string, isLoop: boolean): GameSpine {
    const effect = this.component(name, GameSpine);
    effect.replace(source);
    // The animation has the name of the last path segment:
    // `hero/ui/spine/ui_hdgx_xiyou/ui_hdgx_xiyou` plays `ui_hdgx_xiyou`.
    effect.play(source.slice(source.lastIndexOf('/') + 1), isLoop, true);
    return effect;
  }

  private showContent(): void {
    // The slower trigger ends here; otherwise the vibration, the title and the cheering would
    // start twice.
    if (this.isContentShown) return;
    this.isContentShown = true;
    AudioMgr.Ins.vibrate();
    for (const name of CONTENT_NODES) {
      const node = this.node(name);
      node.renderable = true;
      for (const popUp of node.getComponentsInChildren(PopUpAnimation)) popUp.enabled = true;
    }
    tween(this.node('openEffect')).to(0.25, { opacity: 0 }).start();
    const titleEffect = this.component('titleEffect', GameSpine);
    titleEffect.play(titleEffect.defaultAnimation, false, true);
    this.component('heroDynamicModel', HeroDynamicModel).cheer();
    this.node('closeBtn').active = true;
    this.isClickMaskerToClose = true;
    this.onContentShown();
  }
}

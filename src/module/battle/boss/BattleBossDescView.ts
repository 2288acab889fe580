import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UIUtils } from '#extension/effect/UIUtils';
import { BattleModule, BattleModuleEventType } from '../BattleModule';
import { BossInterludeView } from './BossInterludeView';
import { bossIntroductionOf } from './bossIntroductionOf';

export interface BattleBossDescViewVo {
  /** Code of the boss's unit. */
  code: number;
}

/** Effects around the boss, by the name of the node that plays them. */
export const BOSS_EFFECTS = { light: 'ui_bosslaixi_2_01', alarm: 'ui_bosslaixi_2_02', pack: 'ui_bosslaixi_2_03' };
/** Height from which the boss falls, above the screen. */
const START_Y = 1000;
const LANDING_Y = -70;
/** Height to which every boss is scaled, measured to the top of its skeleton. */
const BOSS_HEIGHT = 850;

/**
 * Introduces a boss before the fight: the boss falls into the scene, while its name and skill slide in from the sides.
 */
@RefClass
export class BattleBossDescView extends BossInterludeView<BattleBossDescViewVo> {
  override readonly skinName = 'battle/prefabs/view/battle_boss_desc_view';
  /** Milliseconds from the boss's landing until the view closes. */
  aotuCloseTime = 3000;
  /** Seconds in which the elements move to their positions. */
  mvoeDuration = 0.3;
  private readonly tweens: Tween[] = [];
  /**
   * Whether a tap closes the view. False until the boss has landed, because earlier taps may be meant for the fight.
   */
  private canSkip = false;

  /** The boss's model may load only after the view has closed, so the handler stays registered. */
  override init(root: Node): void {
    super.init(root);
    const model = this.component('model', RoleSpine);
    model.setLoadCompletedHandle(() => this.scaleBoss(model));
  }

  override addEvents(): void {
    this.listen(this.root!, TouchEvent.End, this.closeOnTap);
  }

  override updateView({ code }: BattleBossDescViewVo): void {
    const { name, trait, model } = bossIntroductionOf(code);
    this.stopTweens();
    this.canSkip = false;
    this.label('lb_boss_name').string = name;
    this.label('lb_boss_desc').string = trait;
    this.component('model', RoleSpine).replace(model);
    for (const [nodeName, effect] of Object.entries(BOSS_EFFECTS))
      this.component(nodeName, GameSpine).play(effect, false, true);
    this.slideIn();
  }

  override removeEvents(): void {
    this.stopTweens();
  }

  override onClose(): void {
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.BossDescViewClose);
  }

  /** Shows every boss at the same height, facing the player's heroes. */
  private scaleBoss(model: RoleSpine): void {
    const scale = BOSS_HEIGHT / (model.findBone('top')?.y ?? BOSS_HEIGHT);
    this.node('boss').setScale(-scale, scale);
  }

  private slideIn(): void {
    const { mvoeDuration: seconds } = this;
    const [namePlate, backdrop, nameGroup, boss] = ['bottom_img', 'bg_img', 'name_gp', 'model'].map((name) =>
      this.node(name),
    );
    namePlate.x = -544;
    backdrop.x = 720;
    nameGroup.opacity = 0;
    boss.y = START_Y;
    boss.setScale(1, 1);
    this.startTween(tween(namePlate).to(seconds, { x: -125 }, { easing: 'outBack' }));
    this.startTween(tween(backdrop).to(seconds, { x: 0 }, { easing: 'outBack' }));
    this.startTween(tween(nameGroup).delay(seconds).to(seconds, { opacity: 255 }));
    this.startTween(
      tween(boss)
        .to(seconds, { y: LANDING_Y })
        .call(() => this.onLanded()),
    );
  }

  private onLanded(): void {
    const model = this.component('model', RoleSpine);
    const squash = (scaleY: number) =>
      tween(model.node).to(0.16, { scaleY }, { easing: 'inSine' }).to(0.16, { scaleY: 1 }, { easing: 'outSine' });
    this.closeAfter(this.aotuCloseTime / 1000);
    AudioMgr.Ins.playSound(AudioConfig.CriticalHit);
    this.startTween(UIUtils.shake(this.node('desc_gp'), 1, 20, 5, 2));
    this.startTween(
      squash(0.5)
        .chain(squash(0.7))
        .call(() => {
          this.canSkip = true;
          model.playOnceAction(ROLE_ACTION.GJ);
        }),
    );
  }

  private closeOnTap({ canBeTap }: Touch): void {
    if (canBeTap && this.canSkip) this.close();
  }

  private startTween(animation: Tween): void {
    this.tweens.push(animation.start());
  }

  private stopTweens(): void {
    for (const animation of this.tweens.splice(0)) animation.stop();
    this.node('desc_gp').setPosition(0, 0);
  }
}

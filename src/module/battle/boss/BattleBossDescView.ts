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
import { bossWords } from './bossWords';

export interface BattleBossDescViewVo {
  /** Of the boss's unit. */
  code: number;
}

/** What moves around the boss, by the parts of the layout. */
export const BOSS_EFFECTS = { light: 'ui_bosslaixi_2_01', alarm: 'ui_bosslaixi_2_02', pack: 'ui_bosslaixi_2_03' };
/** The boss falls from above the screen. */
const sky = 1000;
const ground = -70;
/** The room for a boss, measured to the top of its skeleton. */
const room = 850;

/** Introduces a boss before it fights: it drops in among what slides in from both sides, and shows what it can do. */
@RefClass
export class BattleBossDescView extends BossInterludeView<BattleBossDescViewVo> {
  override skinName = 'battle/prefabs/view/battle_boss_desc_view';
  /** Milliseconds from its landing until the view closes. */
  aotuCloseTime = 3000;
  /** Seconds in which everything comes to its place. */
  mvoeDuration = 0.3;
  private readonly motions: Tween[] = [];
  /** Whoever taps along with the fight would close it before having seen it. */
  private isSeen = false;

  /** A boss can arrive when the view has closed again. */
  override init(root: Node): void {
    super.init(root);
    const model = this.component('model', RoleSpine);
    model.setLoadCompletedHandle(() => this.fit(model));
  }

  override addEvents(): void {
    this.listen(this.root!, TouchEvent.End, this.skip);
  }

  override updateView({ code }: BattleBossDescViewVo): void {
    const { name, trait, model } = bossWords(code);
    this.stopMotions();
    this.isSeen = false;
    this.label('lb_boss_name').string = name;
    this.label('lb_boss_desc').string = trait;
    this.component('model', RoleSpine).replace(model);
    for (const [part, effect] of Object.entries(BOSS_EFFECTS))
      this.component(part, GameSpine).play(effect, false, true);
    this.slideIn();
  }

  override removeEvents(): void {
    this.stopMotions();
  }

  override onClose(): void {
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.BossDescViewClose);
  }

  /** All are introduced at the same size, and look at the pack in front of them. */
  private fit(model: RoleSpine): void {
    const scale = room / (model.findBone('top')?.y ?? room);
    this.getElm('boss')!.setScale(-scale, scale);
  }

  private slideIn(): void {
    const { mvoeDuration: seconds } = this;
    const [plate, band, words, boss] = ['bottom_img', 'bg_img', 'name_gp', 'model'].map((name) => this.getElm(name)!);
    plate.x = -544;
    band.x = 720;
    words.opacity = 0;
    boss.y = sky;
    boss.setScale(1, 1);
    this.move(tween(plate).to(seconds, { x: -125 }, { easing: 'outBack' }));
    this.move(tween(band).to(seconds, { x: 0 }, { easing: 'outBack' }));
    this.move(tween(words).delay(seconds).to(seconds, { opacity: 255 }));
    this.move(
      tween(boss)
        .to(seconds, { y: ground })
        .call(() => this.land()),
    );
  }

  private land(): void {
    const model = this.component('model', RoleSpine);
    const squash = (scaleY: number) =>
      tween(model.node).to(0.16, { scaleY }, { easing: 'inSine' }).to(0.16, { scaleY: 1 }, { easing: 'outSine' });
    this.endAfter(this.aotuCloseTime / 1000);
    AudioMgr.Ins.playSound(AudioConfig.HeavyBlow);
    this.move(UIUtils.shake(this.getElm('desc_gp')!, 1, 20, 5, 2));
    this.move(
      squash(0.5)
        .chain(squash(0.7))
        .call(() => {
          this.isSeen = true;
          model.playOnceAction(ROLE_ACTION.GJ);
        }),
    );
  }

  private skip({ isTap }: Touch): void {
    if (isTap && this.isSeen) this.close();
  }

  private move(motion: Tween): void {
    this.motions.push(motion.start());
  }

  private stopMotions(): void {
    for (const motion of this.motions.splice(0)) motion.stop();
    this.getElm('desc_gp')!.setPosition(0, 0);
  }
}

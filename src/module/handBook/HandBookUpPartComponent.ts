/*
 * Shows the handbook's score, the progress to the next reward and the buttons for claiming and
 * viewing rewards. All figures are read from `HeroModule`; this component stores none of them.
 * Enabling it sets the score at once, while later point changes count up to the new score and
 * refresh the progress. Claimed points also arrive as an event of `HandBookModule`, which only
 * starts the flight of the stars and leaves the numbers alone.
 */
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { BlackEffect } from '#extension/effect/BlackEffect';
import { UILayerType } from '#extension/view/layers';
import { AnimatedNumbers } from '../growth/AnimatedNumbers';
import { showRedDot } from '../growth/showRedDot';
import { EHeroEventType } from '../hero/EHeroEventType';
import { HeroModule } from '../hero/HeroModule';
import { HeroProxy } from '../hero/HeroProxy';
import { HandBookEventType, HandBookModule } from './HandBookModule';
import { HandBookScoreRewardView } from './score/HandBookScoreRewardView';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookUpPartComponent: HandBookUpPartComponent;
  }
}

/** Score of the handbook, and progress to the next reward. */
@RefClass
export class HandBookUpPartComponent extends BaseComponent {
  allProgressNum: Label | null = null;
  btnGet: GameButton | null = null;
  btnReview: GameButton | null = null;
  lbTips: Label | null = null;
  btnBlackEffect: BlackEffect | null = null;
  progressComp: commonProgressBar | null = null;
  hero_have_lb: Label | null = null;
  /** Star beside the score, and parent of the stars that fly there when points are claimed. */
  scoreStar: Node | null = null;
  flight: Node | null = null;
  /**
   * The animation passes through fractions, so the score is rounded for display.
   */
  private readonly scoreAnimation = new AnimatedNumbers(([score]) => {
    this.allProgressNum!.string = `${Math.round(score)}`;
  });

  override onEnable(): void {
    this.listen(this.btnGet!, BtnEventType.OnTouchTap, this.claimRewards);
    this.listen(this.btnReview!, BtnEventType.OnTouchTap, () =>
      UIMgr.Ins.open(HandBookScoreRewardView, UILayerType.View),
    );
    this.listen(HeroModule.Ins, EHeroEventType.HeroStarHandBookPoint, () => this.runOnNextFrame(this.updateScore));
    this.listen(HandBookModule.Ins, HandBookEventType.PointsClaimed, (_, [from]) => this.flyStars(from));
    // The stars stay hidden until `flyStars` needs them.
    for (const star of this.flight!.children) star.active = false;
    // Sets the number without counting up, unlike `updateScore`.
    this.scoreAnimation.set([HeroModule.Ins.handbook.score]);
    this.updateProgress();
  }

  override onDisable(): void {
    this.scoreAnimation.stop();
  }

  private updateScore(): void {
    this.scoreAnimation.animateTo([HeroModule.Ins.handbook.score]);
    this.updateProgress();
  }

  private updateProgress(): void {
    const { score, claimableRewards, nextReward } = HeroModule.Ins.handbook;
    const heroes = HeroModule.Ins.getHandBookAllConfig();
    const ownedHeroes = heroes.filter(({ subType }) => HeroModule.Ins.hasHeroBySubType(subType));
    // Without a next reward the goal equals the score, which fills the bar. With a score of 120
    // and a next reward at 150, the bar stands at 120 of 150 and the tip says that 30 are missing.
    const goal = nextReward?.point ?? score;
    this.progressComp!.maxValue = goal;
    this.progressComp!.curValue = score;
    this.lbTips!.string = nextReward ? `距下一份奖励还差${goal - score}微星` : '所有奖励都已到手，汪！';
    this.hero_have_lb!.string = `已收集 ${ownedHeroes.length}/${heroes.length}`;
    // The button only looks disabled when nothing can be claimed. It still reacts to taps, and
    // `claimRewards` then opens the list of rewards.
    this.btnBlackEffect!.enabled = claimableRewards.length === 0;
    this.btnGet!.node.find('text')!.opacity = claimableRewards.length > 0 ? 255 : 140;
    showRedDot(this.btnGet!.node, claimableRewards.length > 0);
  }

  /** Claims all available rewards at once. */
  private claimRewards(): void {
    // Only the id of the last claimable reward is sent. On an empty list `at(-1)` gives undefined,
    // which leads to the reward view instead.
    const lastReward = HeroModule.Ins.handbook.claimableRewards.at(-1);
    if (lastReward) HeroProxy.Ins.GetHeroStarHandBookRewardRequest({ id: lastReward.id }, [], this.btnGet!.lock());
    else UIMgr.Ins.open(HandBookScoreRewardView, UILayerType.View);
  }

  private flyStars(from: Point): void {
    const { flight, scoreStar } = this;
    // Converts the position from the event into the coordinates of `flight`, the parent of the
    // stars.
    const start = flight!.toLocal(from.x, from.y);
    // Used as the target without conversion, so `scoreStar` has to be placed in the same
    // coordinate space as the children of `flight`.
    const { x, y } = scoreStar!;
    for (const [i, star] of flight!.children.entries()) {
      Object.assign(star, { ...start, active: true, scale: 0.5 });
      // Spreads the stars around the start: indices 0, 1 and 2 give -70, 0 and 70. The fan is
      // centred only with three stars.
      const sideOffset = (i - 1) * 70;
      tween(star)
        .delay(i * 0.06)
        .to(0.16, { x: start.x + sideOffset, y: start.y + 40, scale: 0.9 }, { easing: 'outCubic' })
        .to(0.34, { x, y, scale: 0.6 }, { easing: 'inCubic' })
        .call(() => {
          star.active = false;
        })
        .start();
    }
    // The first star lands after 0.16 + 0.34 = 0.5 seconds, which is when the score's star starts
    // to pulse. Each further star lands 0.06 seconds later.
    tween(scoreStar!).delay(0.5).to(0.08, { scale: 1.3 }).to(0.2, { scale: 1 }, { easing: 'outBack' }).start();
  }
}

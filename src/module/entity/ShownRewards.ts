import { RewardList } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { singleton } from '#extension/base/singleton';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { type ServerRewardList, ShownRewardList } from './serverLists';

const REWARD_VIEW = 'CommonRewardView';

/** Data with which the reward view is opened. */
export interface RewardViewContent {
  readonly entityList: RewardList;
  readonly serverReward: ServerRewardList;
}

/**
 * Manages the rewards that the reward view shows. They are added to the player's amounts when the view closes. Rewards
 * that arrive while the view is open or loading are shown in the same view.
 */
export class ShownRewards {
  static get Ins(): ShownRewards {
    return singleton(ShownRewards);
  }

  private shownReward: RewardViewContent | null = null;
  /** Rewards that wait for the end of an animation. */
  private readonly delayedRewards = new Set<ServerRewardList>();

  constructor() {
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onOpenFail, this);
  }

  /** Shows a reward. Returns false if the reward view doesn't exist. */
  show(reward: ServerRewardList, entities: RewardList): boolean {
    this.shownReward ??= {
      entityList: new RewardList(),
      serverReward: new ShownRewardList(() => this.clearShownReward()),
    };
    for (const parser of reward.parsers) this.shownReward.serverReward.addParser(parser);
    for (const entity of entities.entites) this.shownReward.entityList.addEntity(entity);
    const isShown = JumpMgr.Ins.jumpTo(REWARD_VIEW, this.shownReward);
    if (!isShown) this.clearShownReward();
    return isShown;
  }

  /** Delays a reward until an animation has ended. The returned function then applies the reward, once. */
  delayReward(reward: ServerRewardList): (isShown: boolean) => void {
    this.delayedRewards.add(reward);
    return (isShown) => {
      if (this.delayedRewards.delete(reward)) reward.handleClientReward(isShown);
    };
  }

  /**
   * Applies the shown and the delayed rewards now; with `type`, only the entities of that type. Call this before
   * storing complete amounts from the server, because those already include the rewards.
   */
  applyPending(type?: Entity): void {
    for (const reward of this.delayedRewards) reward.apply(type);
    this.shownReward?.serverReward.apply(type);
  }

  private clearShownReward(): void {
    this.shownReward = null;
  }

  private onOpenFail(_type: UIEventType, [viewName]: [string]): void {
    if (viewName === REWARD_VIEW) this.shownReward?.serverReward.handleClientReward();
  }
}

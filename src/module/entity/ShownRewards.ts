import { RewardList } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { singleton } from '#extension/base/singleton';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { type ServerRewardList, ShownRewardList } from './serverLists';

const REWARD_VIEW = 'CommonRewardView';

/** What the reward view is opened with here. */
export interface ShownReward {
  readonly entityList: RewardList;
  readonly serverReward: ServerRewardList;
}

/**
 * The rewards that the reward view presents: the player's amounts follow when it closes. While it is open, or loads, further
 * rewards join the same lists, and the view gets them anew.
 */
export class ShownRewards {
  static get Ins(): ShownRewards {
    return singleton(ShownRewards);
  }

  private shown: ShownReward | null = null;
  /** What comes when a picture of it has played. */
  private readonly held = new Set<ServerRewardList>();

  constructor() {
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onOpenFail, this);
  }

  /** Gives false when there is no such view. */
  show(reward: ServerRewardList, entities: RewardList): boolean {
    this.shown ??= { entityList: new RewardList(), serverReward: new ShownRewardList(() => this.forget()) };
    for (const parser of reward.parsers) this.shown.serverReward.addParser(parser);
    for (const entity of entities.entites) this.shown.entityList.addEntity(entity);
    const isShown = JumpMgr.Ins.jumpTo(REWARD_VIEW, this.shown);
    if (!isShown) this.forget();
    return isShown;
  }

  /** Keeps a reward back while something on the screen leads to it. The result gives it out, once. */
  hold(reward: ServerRewardList): (isShown: boolean) => void {
    this.held.add(reward);
    return (isShown) => {
      if (this.held.delete(reward)) reward.handleClientReward(isShown);
    };
  }

  /**
   * Called before whole amounts come from the server: they contain what is shown or kept back now. With `type` this is so for one
   * type of entity.
   */
  settle(type?: Entity): void {
    for (const reward of this.held) reward.apply(type);
    this.shown?.serverReward.apply(type);
  }

  private forget(): void {
    this.shown = null;
  }

  private onOpenFail(_type: UIEventType, [viewName]: [string]): void {
    if (viewName === REWARD_VIEW) this.shown?.serverReward.handleClientReward();
  }
}

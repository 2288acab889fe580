import { RewardList } from '#config/schema/entities';
import { List } from '#extension/collection/List';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataParser } from './EntityDataParser';
import type { EntityParser } from './EntityParser';

/** All entities of one reward from the server. They are applied only once. */
export class ServerRewardList {
  readonly parsers = new List<EntityParser>();
  /** All entities of this reward, in the order of `parsers`. */
  readonly rewardList = new RewardList();

  get length(): number {
    return this.rewardList.length;
  }

  addParser(parser: EntityParser): void {
    this.parsers.add(parser);
    for (const loader of parser.entites) this.rewardList.addEntity(loader);
  }

  /**
   * Applies the reward. With `show`, only opens the reward view. When that view closes, it calls `handleClientReward` of
   * its `ShownRewardList`, which applies the reward.
   */
  handleClientReward(show = false): void {
    if (!show || !EntityDataParser.Ins.showReward(this)) this.apply();
  }

  /**
   * Adds the reward to what the player has; with `type`, only the entities of that type. Further calls have no effect.
   */
  apply(type?: Entity): void {
    for (const parser of this.parsers) if (type === undefined || parser.type === type) parser.applyReward();
  }
}

/**
 * The rewards that the reward view shows. They are applied when the view closes. Rewards that arrive after that belong
 * to a new list.
 */
export class ShownRewardList extends ServerRewardList {
  constructor(private readonly onClose: () => void) {
    super();
  }

  override handleClientReward(): void {
    this.onClose();
    this.apply();
  }
}

/** All entities of one cost from the server. */
export class ServerCostList {
  readonly parsers = new List<EntityParser>();

  handleClientCost(): void {
    for (const parser of this.parsers) parser.applyCost();
  }
}

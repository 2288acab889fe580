import { RewardList } from '#config/schema/entities';
import { List } from '#extension/collection/List';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataParser } from './EntityDataParser';
import type { EntityParser } from './EntityParser';

/** What the server gave at once. Whoever holds it may apply it: that happens once. */
export class ServerRewardList {
  readonly parsers = new List<EntityParser>();
  /** What the parsers hold, in their order. */
  readonly rewardList = new RewardList();

  get length(): number {
    return this.rewardList.length;
  }

  addParser(parser: EntityParser): void {
    this.parsers.add(parser);
    for (const loader of parser.entites) this.rewardList.addEntity(loader);
  }

  /** A reward that is shown follows when its view closes; any other reaches the player's amounts now. */
  handleClientReward(show = false): void {
    if (!show || !EntityDataParser.Ins.showReward(this)) this.apply();
  }

  /** However often it is called, the player gets it once. With `type` only entities of that type. */
  apply(type?: Entity): void {
    for (const parser of this.parsers) if (type === undefined || parser.type === type) parser.applyReward();
  }
}

/** A reward view hands it out as it closes: whatever comes from then on is for the next one. */
export class ShownRewardList extends ServerRewardList {
  constructor(private readonly onClose: () => void) {
    super();
  }

  override handleClientReward(): void {
    this.onClose();
    this.apply();
  }
}

/** What the server took at once. */
export class ServerCostList {
  readonly parsers = new List<EntityParser>();

  handleClientCost(): void {
    for (const parser of this.parsers) parser.applyCost();
  }
}

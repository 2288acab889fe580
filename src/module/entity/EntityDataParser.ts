import { type IEntityDataLoader, RewardList } from '#config/schema/entities';
import { PropertyColorLO } from '#config/tables/item';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { singleton } from '#extension/base/singleton';
import { BaseLog } from '#extension/event/BaseLog';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { EntityParser } from './EntityParser';
import { ENTITY_LISTS } from './entityLists';
import { ShownRewards } from './ShownRewards';
import { ServerCostList, ServerRewardList } from './serverLists';

/**
 * A reward whose entities are divided into two groups: those that the reward view shows, and those that short messages
 * show. The index lists contain the positions of the entities in the whole reward.
 */
interface SplitRewards {
  showOnView: RewardList;
  showOnPop: RewardList;
  showOnViewParserIndexList: number[];
  showOnPopParserIndexList: number[];
}

/**
 * Applies the rewards and costs that the server sends. Apart from this class, only complete lists from the server
 * change what the player has.
 */
export class EntityDataParser extends BaseLog {
  static get Ins(): EntityDataParser {
    return singleton(EntityDataParser);
  }

  /** Applies the reward and the cost of an answer or a push. With `show`, the player also sees the reward. */
  handleClientRewardAndCost(reward?: SClientReward_GameDef_S2C, cost?: SClientCost_GameDef_S2C, show = false): void {
    this.applyCost(cost);
    if (show) this.applyAndShowReward(reward);
    else this.applyReward(reward);
  }

  applyCost(cost: SClientCost_GameDef_S2C | undefined): void {
    this.getCostFromSClientCost(cost)?.handleClientCost();
  }

  applyReward(reward: SClientReward_GameDef_S2C | undefined): void {
    this.getRewardFromSClientReward(reward)?.handleClientReward(false);
  }

  applyAndShowReward(reward: SClientReward_GameDef_S2C | undefined): void {
    this.getRewardFromSClientReward(reward)?.handleClientReward(true);
  }

  /** Prepares a reward for the end of an animation. Call the returned function at that time to apply the reward. */
  delayReward(reward?: SClientReward_GameDef_S2C): (isShown: boolean) => void {
    const list = this.getRewardFromSClientReward(reward);
    return list ? ShownRewards.Ins.delayReward(list) : () => {};
  }

  getRewardFromSClientReward(reward: SClientReward_GameDef_S2C | undefined): ServerRewardList | undefined {
    if (!reward) return undefined;
    const list = new ServerRewardList();
    for (const kind of ENTITY_LISTS) {
      const parser = new EntityParser(kind, reward[kind.gained] ?? []);
      if (!parser.isEmpty) list.addParser(parser);
    }
    return list;
  }

  getCostFromSClientCost(cost: SClientCost_GameDef_S2C | undefined): ServerCostList | undefined {
    if (!cost) return undefined;
    const list = new ServerCostList();
    for (const kind of ENTITY_LISTS) {
      const parser = new EntityParser(kind, cost[kind.paid] ?? []);
      if (!parser.isEmpty) list.parsers.add(parser);
    }
    return list.parsers.length ? list : undefined;
  }

  processRewardList(rewardList: RewardList): SplitRewards {
    const result: SplitRewards = {
      showOnView: new RewardList(),
      showOnPop: new RewardList(),
      showOnViewParserIndexList: [],
      showOnPopParserIndexList: [],
    };
    rewardList.entites.forEach((entity, index) => {
      const listName = this.displayListNameOf(entity);
      if (!listName) return;
      result[listName].addEntity(entity);
      result[`${listName}ParserIndexList`].push(index);
    });
    return result;
  }

  /**
   * Shows a reward to the player. Returns false if the reward view doesn't open; the caller must then apply the reward.
   */
  showReward(reward: ServerRewardList): boolean {
    const { showOnView, showOnPop } = this.processRewardList(reward.rewardList);
    for (const { icon, name, num } of showOnPop.entites) {
      PopMgr.Ins.showReward(icon, `${name} ×${NumberFormatUtils.formatNumStyle1(num)}`);
    }
    return showOnView.length > 0 && ShownRewards.Ins.show(reward, showOnView);
  }

  private displayListNameOf({ type, code }: IEntityDataLoader): 'showOnView' | 'showOnPop' | undefined {
    if (type !== Entity.EEntityTypeExp) return 'showOnView';
    const row = PropertyColorLO.store.find((each) => each.type === type && each.code === code);
    if (row) return Number(row.showType) === 1 ? 'showOnPop' : 'showOnView';
    this.logWarning('[EntityDataParser.processRewardList]', `找不到配置 type=${type} code=${code}`);
    return undefined;
  }
}

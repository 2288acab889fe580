import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { type Constants, ConstLO } from '#config/tables/constant';
import type { BaseView } from '#core/view/BaseView';

/** Shows the rewards that a page advertises. They are read from the constants table. */
export function showAdvertisedRewards(
  page: BaseView<never>,
  constantName: keyof Constants & `Community${string}Rewards`,
): void {
  page.component('list_rewards', ListView).dataProvider = (ConstLO.value(constantName) ?? []).map(toRecord);
}

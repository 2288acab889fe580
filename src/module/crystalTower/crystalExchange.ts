import type { CrystalTowerLO } from '#config/tables/challenge';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { maxAffordable } from '../common/offer/Offer';
import { CrystalTowerModule } from './CrystalTowerModule';

/**
 * Returns the kind of crystal that the player gets in exchange for this kind: the next better one. Undefined for the
 * best kind.
 */
export const betterKindOf = ({ code }: CrystalTowerLO): CrystalTowerLO | undefined =>
  CrystalTowerModule.Ins.kinds.find((kind) => kind.code === code + 1);

/** Opens the view for getting crystals of this kind in an exchange. The player chooses how many to get. */
export function openCrystalExchange({ code, costs, exchange }: CrystalTowerLO): void {
  const offer = { rewards: costs?.triples ?? [], costs: exchange?.triples ?? [] };
  UIMgr.Ins.openByName('ItemBuyView', UILayerType.View, {
    ...offer,
    canMaxBuyCount: maxAffordable({ ...offer, buy: () => {} }),
    btnLabel: '兑换',
    costTip: '兑换消耗',
    limitTip: '',
    buyFunc: (num: number) => CrystalTowerModule.Ins.exchange(code, num),
  });
}

import { ListView } from '#component/list/ListView';
import { GashaponTimesLO } from '#config/tables/toy';
import { BasePanel } from '#core/view/BasePanel';
import { GashaponConfig } from '#define/GashaConfig';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import '../common/reward/RewardRow';
import './GashaponRankItem';
import './GashaponShardItem';
import { previewOf } from './preview';

const { Type } = GashaponConfig.High;

/** Lists what a draw can bring, with the probabilities. */
@RefClass
export class GashaponDetailPanel extends BasePanel {
  override readonly skinName = 'gacha/prefabs/gashaponDetailPanel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    const { ranks, others } = previewOf(Type);
    this.label('lb_rules').string = ruleTexts().join('\n');
    this.component('ranks', ListView).dataProvider = ranks;
    this.component('others', ListView).dataProvider = others;
    this.component('prizes', ScrollView).scrollToTop();
  }
}

const ruleTexts = (): string[] => [
  ...GashaponTimesLO.store.getValues().flatMap(({ type, first, every, color }) => {
    const drawText = every > 0 ? `每${every}次` : `第${first}次`;
    return type === Type ? `${drawText}招募必得${COLOR_CONFIG[color].qualityName}狗将。` : [];
  }),
  '已有的狗将变成它的碎片；集齐30个传奇万能碎片，可任选一名传奇狗将。',
];

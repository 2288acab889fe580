import { commonProgressBar } from '#component/widget/commonProgressBar';
import type { BaseView } from '#core/view/BaseView';

/**
 * Shows the life of a guild boss as a bar and as a percentage. The percentage is rounded up, so that only a beaten boss
 * has 0%.
 */
export function showBossLife(view: BaseView, life: number, lifeMax: number): void {
  const bar = view.component('blood_pro', commonProgressBar);
  bar.maxValue = lifeMax;
  bar.curValue = life;
  view.label('blood_pro_lb').string = lifeMax > 0 ? `${Math.ceil((100 * life) / lifeMax)}%` : '';
}

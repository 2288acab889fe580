import { withLoadingBar } from '#core/view/withLoadingBar';
import { SubView } from '#extension/view/SubView';
import { BattleBackground } from '../../common/field/BattleBackground';

/** Speed of the passing scenery, in design pixels per second. */
const SCENERY_SPEED = 420;

/** Loading scene of a fight. Pass a callback with `initRunData`, then set `progress` while the files load. */
export class BattleLoading extends withLoadingBar(SubView<() => void>) {
  protected readonly tips = [
    '正在叫醒睡懒觉的狗将',
    '狗将们在为谁当先锋石头剪刀布',
    '出发前先绕着自己的尾巴转三圈',
    '柯基腿短，请再等它一下',
    '二哈跑反了方向，正在掉头',
    '战前例行检查：骨头、铠甲、小零食',
  ];
  private done: (() => void) | null = null;

  override initRunData(done: () => void): void {
    this.done = done;
  }

  override addEvents(): void {
    this.startProgress();
  }

  override onLateUpdate(dt: number): void {
    super.onLateUpdate(dt);
    const scenery = this.ResBase.getComponent('place', BattleBackground);
    if (scenery) scenery.x -= SCENERY_SPEED * dt;
  }

  override onClose(): void {
    const { done } = this;
    this.done = null;
    done?.();
  }

  protected onLoaded(): void {
    this.hide();
    this.onClose();
  }
}

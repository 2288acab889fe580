import type { BaseView } from '#core/view/BaseView';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import { EGashaEventType, GashaponModule } from './GashaponModule';

/** Connects the view's checkbox for skipping the animation. All views share the same setting. */
export function connectSkipToggle(view: BaseView): void {
  const module = GashaponModule.Ins;
  const skipToggle = view.component('toggle_skip', Toggle);
  const update = () => {
    skipToggle.isChecked = module.isSkipping;
  };
  view.listen(skipToggle.node, TOGGLED_EVENT, () => {
    module.isSkipping = skipToggle.isChecked;
  });
  view.listen(module, EGashaEventType.SkipChange, update);
  update();
}

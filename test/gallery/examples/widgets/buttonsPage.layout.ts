/*
 * Lays out the page of buttons as titled sections from top to bottom. Several buttons get their
 * behaviour from a component added here in the layout, while ButtonsPage handles the others by
 * name.
 */
import {
  button,
  type ComponentSpec,
  component,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  pillMarker,
  plainTab,
  TEXT_COLORS,
  tabBar,
} from '#component/kit';
import { section } from './section';

/**
 * Returns a copy with the component added last and leaves the given spec unchanged. The spec must
 * already have a list of components, because spreading an undefined one would throw.
 */
const withComponent = (nodeSpec: NodeSpec, addedComponent: ComponentSpec): NodeSpec => ({
  ...nodeSpec,
  components: [...nodeSpec.components!, addedComponent],
});
/**
 * Names the surrounding view and not this page, as the page is just one part of it.
 */
const closeViewAction = component('BtnFuncCompoment', { _quickSet: 2, _viewName: 'WidgetsView' });

/**
 * A section starts 14 below the end of the one before: the first ends at 6 + 170 = 176, so the
 * second starts at 190.
 */
export default layout(
  'gallery/prefabs/buttonsPage',
  node('root', { size: [660, 960] }, [
    section('动作写在布局里的按钮', 6, 170, [
      withComponent(button('btn_leave', '离开', { at: [0, -14], skin: 'red' }), closeViewAction),
    ]),
    section('点一下看说明', 190, 150, [
      withComponent(
        iconButton('help', 'btn/help', { at: [0, -14] }),
        component('TooltipBinder', { textKey: '每天零点重置' }),
      ),
    ]),
    section('按住不放', 354, 170, [
      withComponent(button('btn_hold', '按住', { at: [-140, -14], skin: 'purple' }), component('LongTouchComponent')),
      label('lb_held', '', { at: [140, -14], style: { size: 26, color: TEXT_COLORS.stress } }),
    ]),
    section('暗幕：再点一下收起', 538, 170, [button('btn_dark', '关灯', { at: [0, -14], skin: 'blue' })]),
    section('跟着走的标记：再点一下取消', 722, 190, [
      tabBar('elements', {
        at: [0, 0],
        gap: 12,
        tab: plainTab([110, 52]),
        marker: pillMarker(),
        props: { canDisselect: true },
      }),
      label('lb_element', '', { at: [0, -60], style: { size: 26, color: TEXT_COLORS.stress } }),
    ]),
  ]),
);

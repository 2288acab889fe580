import type { BaseView } from '#core/view/BaseView';
import type { OnEnd } from '#extension/socket/ProtoInfo';

/** Keeps taps from the button until a request is over, and closes the window if it succeeds. */
export function closeAfter(view: BaseView, button: string): OnEnd {
  const { opening } = view;
  const release = view.hold(button);
  return (failure) => {
    release();
    if (failure === undefined && view.opening === opening) view.close();
  };
}

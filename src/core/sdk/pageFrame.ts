const OVERLAY_STYLE =
  'position:fixed;inset:0;z-index:10;display:grid;place-items:center;background:#1a0e1ca8;color:#fff6dc;font:bold 20px sans-serif';
const FRAME_STYLE = 'grid-area:1/1;width:100%;height:100%;border:0;visibility:hidden';
const CLOSE_BUTTON_STYLE =
  'position:absolute;top:calc(12px + var(--safe-top));right:12px;width:52px;height:52px;padding:0;border:4px solid #3a1c12;border-radius:50%;background:linear-gradient(#ff9c7d,#e8492f);color:#fff;font:bold 30px/1 sans-serif';

const MESSAGE_TIMEOUT = 500;

/**
 * Messages from the page: 'ready' when it is visible, 'changed' when the player has changed something in it, and 'over'
 * when it is finished.
 */
type PageMessage = 'ready' | 'changed' | 'over';

/**
 * Opens a page of the publisher in a frame over the game, which keeps running. The player can always close the frame.
 * `onPageMessage` gets the messages of the page. It also gets 'failed' if the page has loaded but sends no message, and
 * 'over' when the frame closes.
 */
export function openPageFrame(url: string, onPageMessage: (message: PageMessage | 'failed') => void = () => {}): void {
  const overlay = document.createElement('div');
  const statusText = document.createElement('p');
  const frame = document.createElement('iframe');
  const button = document.createElement('button');
  overlay.style.cssText = OVERLAY_STYLE;
  statusText.style.cssText = 'grid-area:1/1';
  frame.style.cssText = FRAME_STYLE;
  button.style.cssText = CLOSE_BUTTON_STYLE;
  statusText.textContent = '正在打开…';
  button.textContent = '✕';
  button.ariaLabel = '关闭';
  frame.src = url;
  const close = () => {
    removeEventListener('message', onMessage);
    overlay.remove();
    onPageMessage('over');
  };
  const onMessage = ({ source, origin, data }: MessageEvent<{ page?: PageMessage } | null>) => {
    if (source !== frame.contentWindow || origin !== new URL(frame.src).origin || !data?.page) return;
    if (data.page === 'over') return close();
    statusText.remove();
    frame.style.visibility = 'visible';
    onPageMessage(data.page);
  };
  addEventListener('message', onMessage);
  // `onload` also fires for the browser's error page, so only a message proves that the page works. The message may
  // arrive a little later.
  frame.onload = () =>
    setTimeout(() => {
      if (!statusText.isConnected) return;
      statusText.textContent = '页面没有打开，请稍后再试';
      onPageMessage('failed');
    }, MESSAGE_TIMEOUT);
  button.onclick = close;
  overlay.append(statusText, frame, button);
  document.body.append(overlay);
}

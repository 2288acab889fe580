const SHADE =
  'position:fixed;inset:0;z-index:10;display:grid;place-items:center;background:#1a0e1ca8;color:#fff6dc;font:bold 20px sans-serif';
const FRAME = 'grid-area:1/1;width:100%;height:100%;border:0;visibility:hidden';
const CLOSE =
  'position:absolute;top:calc(12px + var(--safe-top));right:12px;width:52px;height:52px;padding:0;border:4px solid #3a1c12;border-radius:50%;background:linear-gradient(#ff9c7d,#e8492f);color:#fff;font:bold 30px/1 sans-serif';

const PATIENCE = 500;

/** Messages from the page: it is visible, the player has changed something in it, or it is finished. */
type PageMessage = 'ready' | 'changed' | 'over';

/**
 * Opens a page of the publisher in a frame over the game, which keeps running. The player can always close the frame.
 * `onPageMessage` gets the page's messages, 'failed' if the page doesn't send one after loading, and 'over' when the
 * frame closes.
 */
export function openPageFrame(url: string, hear: (word: PageMessage | 'failed') => void = () => {}): void {
  const shade = document.createElement('div');
  const note = document.createElement('p');
  const frame = document.createElement('iframe');
  const button = document.createElement('button');
  shade.style.cssText = SHADE;
  note.style.cssText = 'grid-area:1/1';
  frame.style.cssText = FRAME;
  button.style.cssText = CLOSE;
  note.textContent = '正在打开…';
  button.textContent = '✕';
  button.ariaLabel = '关闭';
  frame.src = url;
  const close = () => {
    removeEventListener('message', onMessage);
    shade.remove();
    hear('over');
  };
  const onMessage = ({ source, origin, data }: MessageEvent<{ page?: PageMessage } | null>) => {
    if (source !== frame.contentWindow || origin !== new URL(frame.src).origin || !data?.page) return;
    if (data.page === 'over') return close();
    note.remove();
    frame.style.visibility = 'visible';
    hear(data.page);
  };
  addEventListener('message', onMessage);
  // `onload` also fires for the browser's error page, so only a message proves that the page works. The message may
  // arrive a little later.
  frame.onload = () =>
    setTimeout(() => {
      if (!note.isConnected) return;
      note.textContent = '页面没有打开，请稍后再试';
      hear('failed');
    }, PATIENCE);
  button.onclick = close;
  shade.append(note, frame, button);
  document.body.append(shade);
}

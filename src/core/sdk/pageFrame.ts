const SHADE =
  'position:fixed;inset:0;z-index:10;display:grid;place-items:center;background:#1a0e1ca8;color:#fff6dc;font:bold 20px sans-serif';
const FRAME = 'grid-area:1/1;width:100%;height:100%;border:0;visibility:hidden';
const CLOSE =
  'position:absolute;top:calc(12px + var(--safe-top));right:12px;width:52px;height:52px;padding:0;border:4px solid #3a1c12;border-radius:50%;background:linear-gradient(#ff9c7d,#e8492f);color:#fff;font:bold 30px/1 sans-serif';

const PATIENCE = 500;

/** What a page says of itself: it can be seen, the player has done something there, or has finished. */
type Word = 'ready' | 'changed' | 'over';

/**
 * Opens a page of the publisher in a frame over the game, which goes on. Whatever becomes of the page, the player can close it.
 * `hear` gets what the page says, 'failed' when none has come, and 'over' when the frame goes.
 */
export function openPageFrame(url: string, hear: (word: Word | 'failed') => void = () => {}): void {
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
  const onMessage = ({ source, origin, data }: MessageEvent<{ page?: Word } | null>) => {
    if (source !== frame.contentWindow || origin !== new URL(frame.src).origin || !data?.page) return;
    if (data.page === 'over') return close();
    note.remove();
    frame.style.visibility = 'visible';
    hear(data.page);
  };
  addEventListener('message', onMessage);
  // Also for the browser's own page in the place of one that can't be reached. The first word may still be on its way.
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

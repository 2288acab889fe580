const SHADE =
  'position:fixed;inset:0;z-index:10;display:grid;place-items:center;background:#1a0e1ca8;color:#fff6dc;font:bold 20px sans-serif';
const FRAME = 'grid-area:1/1;width:min(100vw,400px);height:min(100vh,460px);border:0;visibility:hidden';
const CLOSE =
  'position:absolute;top:calc(12px + var(--safe-top));right:12px;width:52px;height:52px;padding:0;border:4px solid #3a1c12;border-radius:50%;background:linear-gradient(#ff9c7d,#e8492f);color:#fff;font:bold 30px/1 sans-serif';

/** What the page says of itself and of the payment. */
type Word = 'ready' | 'paid' | 'over';

/**
 * Where the game has no host to pay through, the publisher's own page asks the player, in a frame over the game, which goes on.
 * `onEnd` hears when the frame goes. Whatever becomes of the page, the player can close it.
 */
export function openPayFrame(url: string, onEnd: () => void): void {
  const shade = document.createElement('div');
  const note = document.createElement('p');
  const frame = document.createElement('iframe');
  const button = document.createElement('button');
  shade.style.cssText = SHADE;
  note.style.cssText = 'grid-area:1/1';
  frame.style.cssText = FRAME;
  button.style.cssText = CLOSE;
  note.textContent = '正在打开支付页面…';
  button.textContent = '✕';
  button.ariaLabel = '关闭';
  frame.src = url;
  const close = () => {
    removeEventListener('message', hear);
    shade.remove();
    onEnd();
  };
  const hear = ({ source, data }: MessageEvent<{ payment?: Word } | null>) => {
    if (source !== frame.contentWindow || !data?.payment) return;
    if (data.payment !== 'ready') return close();
    note.remove();
    frame.style.visibility = 'visible';
  };
  addEventListener('message', hear);
  // Also for the browser's own page in the place of one that can't be reached.
  frame.onload = () => {
    note.textContent = '支付页面没有打开，请稍后再试';
  };
  button.onclick = close;
  shade.append(note, frame, button);
  document.body.append(shade);
}

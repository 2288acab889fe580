const STYLES = {
  shade: 'position:fixed;inset:0;z-index:10;display:grid;place-items:center;background:#0009',
  frame: 'width:min(92vw,420px);height:320px;border:0;border-radius:18px;background:#fff6e3',
};

/**
 * Where the game has no host to pay through, the publisher's own page asks the player, in a frame over the game. Gives word
 * when it is paid, and once more when the frame goes; a tap beside the frame closes it.
 */
export function openPayFrame(url: string, onWord: (word: 'paid' | 'over') => void): void {
  const shade = document.createElement('div');
  const frame = document.createElement('iframe');
  shade.style.cssText = STYLES.shade;
  frame.style.cssText = STYLES.frame;
  frame.src = url;
  const close = () => {
    removeEventListener('message', hear);
    shade.remove();
    onWord('over');
  };
  const hear = ({ source, data }: MessageEvent) => {
    if (source !== frame.contentWindow) return;
    if (data?.payment === 'paid') onWord('paid');
    else close();
  };
  addEventListener('message', hear);
  shade.onclick = close;
  shade.append(frame);
  document.body.append(shade);
}

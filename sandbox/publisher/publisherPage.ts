const STYLE = `
  * { box-sizing: border-box; margin: 0; }
  html { height: 100%; }
  html:not(.framed) { background: linear-gradient(#3cbbae, #1b7f7a); }
  body { height: 100%; display: grid; place-items: center; font: bold 18px/1.4 sans-serif; color: #62351c; text-align: center; }
  main { position: relative; width: 340px; padding: 46px 18px 20px; border: 4px solid #3a1c12; border-radius: 30px;
    background: linear-gradient(#fff6e2, #fbe9c6); box-shadow: inset 0 0 0 3px #fff, 0 8px 0 #3a1c1255; }
  h1 { position: absolute; left: 50%; top: -32px; width: 190px; margin-left: -95px; padding: 7px; border: 4px solid #3a1c12;
    border-radius: 20px; background: linear-gradient(#f2583c, #c4301f); box-shadow: inset 0 0 0 3px #ffd76a;
    font-size: 27px; color: #fff6d8; text-shadow: 0 2px 0 #6e1710; }
  .ears { position: absolute; left: 50%; top: -76px; margin-left: -90px; }
  button { padding: 11px 20px; border: 4px solid #3a1c12; border-radius: 20px;
    font: inherit; font-size: 23px; color: #fff; text-shadow: 0 2px 0 #0007; cursor: pointer; }
  button:active { transform: scale(.94); } button:disabled { filter: grayscale(1); }
  .yes { background: linear-gradient(#ffe26a, #fdb022); box-shadow: inset 0 -6px 0 #d8781a; text-shadow: 0 2px 0 #8a3d0c; }
  .no { background: linear-gradient(#8fdcff, #3d9be6); box-shadow: inset 0 -6px 0 #2469b4; text-shadow: 0 2px 0 #174a85; }`;

const EARS_SVG = `<svg class="ears" width="180" height="60" viewBox="0 0 180 60" fill="#ee9f4a" stroke="#3a1c12" stroke-width="4"><g id="ear">
  <path d="M10 60C4 30 8 8 22 4C48 12 66 36 70 60Z"/><path d="M24 60C20 44 20 32 24 24C38 32 50 46 54 60Z" fill="#f7a79b" stroke="none"/>
  <path d="M22 4C10 6 2 18 4 36C16 34 30 28 38 13Z" fill="#b4602a"/></g><use href="#ear" transform="matrix(-1 0 0 1 180 0)"/></svg>`;

/**
 * Script of all pages. Its function `tell` sends a message to the game if the game shows the page in a frame; see
 * `openPageFrame`.
 */
const SCRIPT = `
  const isFramed = parent !== window;
  document.documentElement.classList.toggle('framed', isFramed);
  const tell = (page) => isFramed && parent.postMessage({ page }, '*');`;

interface PublisherPage {
  readonly title: string;
  /** CSS in addition to the common style of all pages. */
  readonly style: string;
  readonly body: string;
  readonly script: string;
}

/** HTML page with a card in the colours of the game. It is usually shown in a frame over the game. */
export const publisherPage = ({ title, style, body, script }: PublisherPage): string => `<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${STYLE}${style}</style>
<body><main>${EARS_SVG}<h1>${title}</h1>${body}</main>
<script>${SCRIPT}${script}
  tell('ready');</script></body></html>`;

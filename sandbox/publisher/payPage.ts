export interface Bill {
  /** Why there is nothing to pay. */
  readonly msg?: string;
  readonly name?: string;
  /** 元, beside so many 代金券. */
  readonly price?: number;
  readonly vouchers?: number;
  readonly isPaid?: boolean;
}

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
  svg { position: absolute; left: 50%; top: -76px; margin-left: -90px; }
  section { padding: 14px 10px; border: 3px solid #ddb577; border-radius: 18px; background: #f4dcac; }
  b { display: block; font-size: 46px; line-height: 1.25; color: #d44c31; }
  small { display: block; margin-top: 12px; font-size: 17px; color: #277671; }
  button { min-width: 132px; margin: 16px 6px 6px; padding: 11px 20px; border: 4px solid #3a1c12; border-radius: 20px;
    font: inherit; font-size: 23px; color: #fff; text-shadow: 0 2px 0 #0007; cursor: pointer; }
  button:active { transform: scale(.94); } button:disabled { filter: grayscale(1); }
  .yes { background: linear-gradient(#ffe26a, #fdb022); box-shadow: inset 0 -6px 0 #d8781a; text-shadow: 0 2px 0 #8a3d0c; }
  .no { background: linear-gradient(#8fdcff, #3d9be6); box-shadow: inset 0 -6px 0 #2469b4; text-shadow: 0 2px 0 #174a85; }`;

const EARS = `<svg width="180" height="60" viewBox="0 0 180 60" fill="#ee9f4a" stroke="#3a1c12" stroke-width="4"><g id="ear">
  <path d="M10 60C4 30 8 8 22 4C48 12 66 36 70 60Z"/><path d="M24 60C20 44 20 32 24 24C38 32 50 46 54 60Z" fill="#f7a79b" stroke="none"/>
  <path d="M22 4C10 6 2 18 4 36C16 34 30 28 38 13Z" fill="#b4602a"/></g><use href="#ear" transform="matrix(-1 0 0 1 180 0)"/></svg>`;

/** Pays for what the page says, and tells the game around it how that went. */
const SCRIPT = `
  const isFramed = parent !== window;
  document.documentElement.classList.toggle('framed', isFramed);
  const tell = (payment) => isFramed && parent.postMessage({ payment }, '*');
  const say = (text) => {
    document.querySelector('section').textContent = text;
    document.querySelector('footer').innerHTML = isFramed ? '<button class="yes" onclick="tell(\\'over\\')">确认</button>' : '';
  };
  async function pay(button, price) {
    button.disabled = true;
    try {
      const answer = await (await fetch(location.href + '&price=' + price, { method: 'POST' })).json();
      if (answer.status !== 'ok') return say(answer.msg + '，没有扣款');
      say(answer.isNew ? '支付成功，请回到游戏查看' : '已支付');
      if (answer.isNew) tell('paid');
    } catch {
      document.querySelector('small').textContent = '网络不通，请再试一次';
      button.disabled = false;
    }
  }
  tell('ready');`;

const question = ({ name, price, vouchers }: Bill): string => `
<section>${name}<b>${price}元</b>${vouchers ? `代金券已抵扣${vouchers}元` : ''}</section>
<small>测试支付，不会扣款</small>
<footer><button class="no" onclick="isFramed ? tell('over') : say('已取消')">取消</button><button class="yes" onclick="pay(this, ${price})">确认</button></footer>`;

/** Says what is to be paid, and asks whether the player wants that. Everything on it is the publisher's own words. */
export const payPage = (bill: Bill): string => {
  const reason = bill.msg ?? (bill.isPaid && '已支付');
  return `<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>支付</title><style>${STYLE}</style>
<body><main>${EARS}<h1>支 付</h1>${reason ? '<section></section><footer></footer>' : question(bill)}</main>
<script>${SCRIPT}${reason ? `say('${reason}');` : ''}</script></body></html>`;
};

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
  body { margin: 0; font: 18px/1.5 sans-serif; color: #4b2e17; background: #fff6e3; text-align: center; }
  main { padding: 24px; } h1 { font-size: 22px; margin: 0 0 8px; } small { color: #a4764a; }
  b { display: block; font-size: 34px; margin: 12px 0; }
  button { font: inherit; border: 0; border-radius: 12px; padding: 10px 28px; margin: 12px 8px 0; color: #fff; background: #f0932b; }
  button.cancel { background: #a99a8c; }`;

/** Pays, and tells the game around the page how it went. */
const SCRIPT = `
  const tell = (result) => parent.postMessage({ payment: result }, '*');
  const say = (text) => { document.querySelector('main').innerHTML = '<h1>' + text + '</h1><button onclick="tell(\\'over\\')">确认</button>'; };
  async function pay(button) {
    button.disabled = true;
    try {
      const { status, msg, isNew } = await (await fetch(location.href, { method: 'POST' })).json();
      if (status !== 'ok') return say(msg + '，没有扣款');
      if (!isNew) return say('已支付');
      say('支付成功');
      tell('paid');
    } catch { button.disabled = false; }
  }`;

/** Says what is to be paid, and asks whether the player wants that. Everything on it is the publisher's own words. */
export const payPage = ({ msg, name, price, vouchers, isPaid }: Bill): string => `<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>测试支付</title><style>${STYLE}</style><main>
${
  msg || isPaid
    ? `<h1>${msg ?? '已支付'}</h1><button onclick="tell('over')">确认</button>`
    : `<h1>${name}</h1><b>${price}元</b>${vouchers ? `<p>代金券抵扣${vouchers}元</p>` : ''}
<button onclick="pay(this)">确认</button><button class="cancel" onclick="tell('canceled')">取消</button>
<p><small>测试支付，不会扣款</small></p>`
}
</main><script>${SCRIPT}</script></html>`;

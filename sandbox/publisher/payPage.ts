import { publisherPage } from './publisherPage';

export interface Bill {
  /** Why the order can't be paid. */
  readonly msg?: string;
  readonly name?: string;
  /** Amount to pay in yuan. */
  readonly price?: number;
  /** Number of vouchers that were already deducted from the price. */
  readonly vouchers?: number;
  readonly isPaid?: boolean;
}

const STYLE = `
  section { padding: 14px 10px; border: 3px solid #ddb577; border-radius: 18px; background: #f4dcac; }
  b { display: block; font-size: 46px; line-height: 1.25; color: #d44c31; }
  small { display: block; margin-top: 12px; font-size: 17px; color: #277671; }
  button { min-width: 132px; margin: 16px 6px 6px; }`;

/** Script of the page. Pays the order, shows the result, and tells the game when the player closes the page. */
const SCRIPT = `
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
      if (answer.isNew) tell('over');
    } catch {
      document.querySelector('small').textContent = '网络不通，请再试一次';
      button.disabled = false;
    }
  }`;

const paymentForm = ({ name, price, vouchers }: Bill): string => `
<section>${name}<b>${price}元</b>${vouchers ? `代金券已抵扣${vouchers}元` : ''}</section>
<small>测试支付，不会扣款</small>
<footer><button class="no" onclick="isFramed ? tell('over') : say('已取消')">取消</button><button class="yes" onclick="pay(this, ${price})">确认</button></footer>`;

/**
 * Page that shows the price and asks the player to confirm. All its texts come from the publisher, so they aren't
 * escaped.
 */
export const payPage = (bill: Bill): string => {
  const reason = bill.msg ?? (bill.isPaid && '已支付');
  return publisherPage({
    title: '支 付',
    style: STYLE,
    body: reason ? '<section></section><footer></footer>' : paymentForm(bill),
    script: `${SCRIPT}${reason ? `say('${reason}');` : ''}`,
  });
};

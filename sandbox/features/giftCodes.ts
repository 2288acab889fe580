import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { rowsOf } from './activity/registerActivity';
import { sendMail } from './mail';

/** Gift codes that the player has already used. */
const usedGiftCodes = playerState('giftCodes', () => ({ codes: [] as string[] }));

/** Mails the rewards of a gift code, once to each player. Returns an error message if the code can't be used. */
export function redeemGiftCode(player: Player, input: string): string | undefined {
  const normalizedCode = input.trim().toUpperCase();
  const [code, rewards] = rowsOf(Code.Redeem).find(([each]) => each === normalizedCode) ?? [];
  if (!code) return '礼包码无效，请检查后重新输入';
  const { codes } = usedGiftCodes(player);
  if (codes.includes(code)) return '你已经使用过这个礼包码了';
  codes.push(code);
  sendMail(player, { key: Mail.EMailTypePlatformGift, propertys: [code], attachs: rewards });
  return undefined;
}

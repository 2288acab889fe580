import { raiseLevel } from '#config/playerLevel';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import * as PlayerInfoProto from '#proxy/PlayerInfoProto';
import { EPropertyType_Property_Enum } from '#proxy/PropertyProto';
import { feature } from '../Feature';
import { type Player, statePart } from '../Player';
import { type Amounts, keepAmounts } from '../trade';
import { fightCap } from './hero';

export const profile = statePart('profile', (player) => ({
  name: `冒险者${player.id}`,
  /** The player has chosen the name. */
  isNamed: false,
  createDt: player.now,
  avatar: '',
  frame: '',
}));

const money = statePart('money', (): Amounts => ({}));
const exp = statePart('exp', (): Amounts => ({}));
keepAmounts(EEntityType_Common_Enum.EEntityTypeMoney, 'money', money);
keepAmounts(EEntityType_Common_Enum.EEntityTypeExp, 'exp', exp);

const currencies = Object.values(EPropertyType_Property_Enum).filter((code) => typeof code === 'number');

export function playerInfo(player: Player) {
  const { name, createDt, avatar, frame } = profile(player);
  const { [EExpType_Exp_Enum.EExpTypePlayer]: total = 0, [EExpType_Exp_Enum.EExpTypeVip]: vipExp = 0 } = exp(player);
  return {
    info: {
      playerId: player.id,
      name,
      ...raiseLevel(1, 0, total),
      fightCap: fightCap(player),
      createDt,
      avatar,
      frame,
    },
    playerVip: { vipLevel: 0, exp: vipExp },
    playerMoney: { money: currencies.map((code) => money(player)[code] ?? 0) },
  };
}

export const playerInfoFeature = feature(PlayerInfoProto, {
  GetPlayerInfo: ({ player }) => playerInfo(player),
});

/*
 * Feeds two sample players and one team into `PlayerModule`, then opens the player panels on them.
 * `withPlayers` delays this until a view opens and returns the fixed opening data. The level-up
 * panel does without the players and builds its rewards itself.
 */
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import type { LevelUp } from '#module/player/PlayerLevelUpPanel';
import { PlayerModule } from '#module/player/PlayerModule';
import type { Hero_GameDef_S2C } from '#proxy/GameDefProto';
import type { Samples } from '../views';

const OWN_NAME = '闪电般的小奶狗';
const OWN_PLAYER = {
  playerId: 100001,
  name: OWN_NAME,
  level: 128,
  fightCap: 1_286_000,
  avatar: 'avatar/summoner_marshal',
};
const OTHER_PLAYER = {
  playerId: 100002,
  name: '奔跑的柯基',
  level: 68,
  fightCap: 86_400,
  avatar: 'shuzhi/dragon',
  riskLayer: 88,
};

const ATTRIBUTES = { 1: 2_846_000, 2: 31_240_000, 3: 986_000, 4: 43_600 };
/**
 * All heroes share this one dictionary, so changing it for one would change it for the others.
 */
const attr = new Dictionary<number, number>();
// `Object.entries` returns the keys as strings, so they are converted to match the numeric keys.
for (const [type, value] of Object.entries(ATTRIBUTES)) attr.add(Number(type), value);

/**
 * The uuid is just the position, and the level falls with it: position 1 has level 119 and
 * position 5 has 115.
 */
const createHero = (code: number, pos: number): Hero_GameDef_S2C => ({
  uuid: String(pos),
  code,
  pos,
  attr,
  level: 120 - pos,
  sectionLevel: 7,
  starLevel: 4,
  fightCap: 1_286_000,
});
/**
 * Both players receive this same team, so their heroes have equal uuids.
 */
const team = {
  heroList: new List(...[41002703, 41002901, 41002501, 41000102, 41003201].map((code, i) => createHero(code, i + 1))),
};

/** Passes the data of two players to the client, as the server would. */
function sendPlayers(): void {
  // The base data goes in before the details. The key joins the player id and 0, as in `100002_0`,
  // and has the same form in both calls for the other player.
  PlayerModule.Ins.onRequestPlayerInfo(OWN_PLAYER);
  PlayerModule.Ins.onPublicPlayerInfoR({ baseInfo: OTHER_PLAYER }, ['100002_0']);
  for (const { playerId } of [OWN_PLAYER, OTHER_PLAYER])
    PlayerModule.Ins.onPublicPlayerDetailInfoR(team, [`${playerId}_0`]);
}

const withPlayers = (data?: unknown) => () => {
  sendPlayers();
  return data;
};

export default {
  PlayerInfoPanel: withPlayers(),
  OtherPlayerInfoPanel: withPlayers(OTHER_PLAYER.playerId),
  CommonHeroInfoDetailView: withPlayers({ playerId: OTHER_PLAYER.playerId, pos: 2 }),
  ModifyAvatarPanel: withPlayers(),
  ChangeRoleNamePanel: withPlayers(),
  // Stays a function so that the reward list is built when the panel opens, not while the module
  // loads.
  PlayerLevelUpPanel: (): LevelUp => ({
    oldLevel: 2,
    level: 3,
    rewards: EntityDataLoader.Ins.getRewardList([{ type: 1, code: 1, num: 20 }]),
  }),
} satisfies Samples;

import { tableRows } from '#config/AssetWriter';
import { BroadcastLinkLO, BroadcastLO } from '#config/tables/notice';
import { BROADCAST } from '#define/Chat';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { MODULE_Common_Enum as Module, SystemMessageShow_Common_Enum as Show } from '#proxy/CommonProto';
import { PET_FRIEND_INTERACTIONS } from './pets';

/**
 * Links that are shown below messages: [text, module]. Each one opens the module in which players can do the same as
 * the player in the message.
 */
const MODULE_LINKS = [
  ['去招募', Module.HeroGaCha],
  ['去抓玩具', Module.ToyMaker],
  ['去看萌宠', Module.FriendPet],
] as const;

/**
 * Messages about a player that all players see: [type, text, where it is shown, link]. In the text, {0} is the name of
 * the player.
 */
const BROADCASTS: readonly (readonly [type: number, content: string, show: Show, link: string])[] = [
  [BROADCAST.LegendRecruited, '恭喜{0}招募到传奇狗将{1}！', Show.All, '1'],
  [BROADCAST.ChapterFinished, '{0}带着狗狗们走出了{1}！', Show.All, ''],
  [BROADCAST.FinestToy, '{0}从玩具机里抓到了{1}！', Show.ChatChannel, '2'],
  ...PET_FRIEND_INTERACTIONS.map(
    ({ broadcast, broadcastText }) => [broadcast, broadcastText, Show.ChatChannel, '3'] as const,
  ),
];

const UNUSED_COLUMNS = { level: 0, priority: 0, condition: '', isRanomd: 0 };

export default [
  tableRows(
    BroadcastLinkLO,
    MODULE_LINKS.map(([desc, module], i) => ({ id: i + 1, desc, jumpCode: String(module) })),
  ),
  tableRows(
    BroadcastLO,
    BROADCASTS.map(([type, content, show, param]) => ({
      ...UNUSED_COLUMNS,
      type,
      content,
      show,
      param,
      isOpen: 1,
      channel: String(Channel.EChatChannelTypeWorld),
      colorOffect: 'fff6dc',
    })),
  ),
];

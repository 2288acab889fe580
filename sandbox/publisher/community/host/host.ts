import { type HostCommand, noHost } from '#core/sdk/PlatformHost';
import { openPageFrame } from '#core/sdk/pageFrame';
import { ReportType } from '#core/sdk/ReportType';
import { CLIENT_TYPE, CMD_RESULT } from '#define/Client';
import { openCommunity, resendTotals, setPlayer, startStream } from './community';
import { addToLayer, setVisible } from './layer';

// This script simulates a mini-game host. It runs on the game's page before the game starts.

/** Invisible button of the host. It lies over the game's own community button and opens the community. */
const clubButton = addToLayer(
  document.createElement('button'),
  'width:300px;height:100px;border:0;background:none;cursor:pointer;pointer-events:auto',
);
clubButton.ariaLabel = '进入游戏圈';
clubButton.onclick = () => openCommunity('club');

/** Handlers for commands of the game. The result `false` reports a failure. */
const commands = new Map<string, (command: HostCommand) => unknown>([
  ['initGameClubButton', ({ x, y }) => placeClubButton(Number(x), Number(y))],
  ['updateGameClubButton', ({ visible }) => setVisible(clubButton, Boolean(visible))],
  ['startGameLive', startStream],
  ['CheckText', () => {}],
  ['SaveOpenContextData', () => {}],
]);

/**
 * Shows the host's community button. `x` and `y` are the position of its upper left corner in the game's world
 * coordinates.
 */
function placeClubButton(x: number, y: number): void {
  Object.assign(clubButton.style, { left: `calc(50% + ${x}px)`, top: `calc(50% - ${y}px)` });
  setVisible(clubButton, true);
  resendTotals();
}

const settings = globalThis.agent!;
settings.clientType = CLIENT_TYPE.Xyx;
settings.checkConfig = { ...settings.checkConfig, CommunityWelfareEntrance: 1, LiveSteam: 1 };

globalThis.xyxPlatform = {
  ...noHost,
  gameReport(report, callback) {
    const { point, playerId } = report as { point: ReportType; playerId?: number };
    if (point === ReportType.StartGameLogic && playerId) setPlayer(playerId);
    callback();
  },
  /** Opens the payment page. Like most hosts, this one doesn't tell the game whether the payment succeeded. */
  purchase: (order) => openPageFrame((order as { sdkExt: { url: string } }).sdkExt.url),
  vibrateShort: () => void navigator.vibrate?.(15),
  async cmd(command, callback) {
    const handler = commands.get(command.type);
    const isDone = handler !== undefined && (await handler(command)) !== false;
    callback({ result: isDone ? CMD_RESULT.Success : CMD_RESULT.Fail });
  },
};

/*
 * Carries out the commands of the console. `run` inserts the inputs into the expression and looks
 * for `cmd` among the client commands; a name that isn't there goes to the server through
 * `TestProxy`, provided the text is JSON. Client commands return a message on failure and
 * undefined on success, and `run` alone decides from this whether to show the message or close the
 * console.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import type { MakeTestOperR_Test_S2C } from '#proxy/TestProto';
import { activities } from '../../activity/activities';
import { TestProxy } from '../../app/testing/TestProxy';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule } from '../../battle/BattleModule';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { RechargeMgr } from '../../recharge/RechargeMgr';
import { RechargeModule } from '../../recharge/RechargeModule';
import { StoryBuilderMgr } from '../../story/StoryBuilderMgr';
import { StoryMgr } from '../../story/StoryMgr';
import type { GMCommandItem } from './GMCommandItem';

/** Runs a command with its arguments. Returns a message if it fails. */
type ClientCommand = (text: string) => string | undefined;

const CAMPAIGN_FIGHT = Fight.EBattleTypeHangUpSystem;

const speedCommand =
  (applySpeed: (speed: number) => void): ClientCommand =>
  (text) => {
    const speed = Number(text);
    // Written as a negation so that NaN fails too: `abc` gives NaN and an empty text gives 0, and
    // both are rejected.
    if (!(speed > 0)) return '速度要大于0';
    applySpeed(speed);
    return undefined;
  };

function payTestOrder(): string | undefined {
  // Without a pending order there is nothing to pay, so this is reported before `testBuy` is
  // called.
  if (!RechargeModule.Ins.purchaseInfo) return '没有待支付的订单';
  RechargeMgr.Ins.testBuy();
  return undefined;
}

/** Commands that the client carries out itself. */
const clientCommands = new Map<string, ClientCommand>([
  ['storyTest', playStory],
  ['testoffline', () => void SocketMgr.Ins.onClose()],
  ['setSpeed', speedCommand(setFightSpeed)],
  ['setHangupSpeed', speedCommand((speed) => Object.assign(BattleMgr.Ins.sceneOf(CAMPAIGN_FIGHT), { speed }))],
  ['autoTorch', () => void HangUpModule.Ins.idleFight.tapAttacks.autoTorch()],
  ['showProfiler', toggleProfiler],
  ['openActivityView', openActivity],
  ['skipBattle', skipFights],
  ['testBuy', payTestOrder],
  ['enterModule', (id) => void JumpMgr.Ins.jumpIfUnlocked(Number(id))],
]);

export class GMCustomCommand {
  /**
   * Runs a command in the client or on the server. Closes the console after a command of the client, because its effect
   * shows on the screen.
   */
  static run({ name, cmd, expression }: GMCommandItem, inputs: readonly string[]): void {
    // Comes before the choice between client and server, because both take the finished text. The
    // JSON check applies to the server alone; a client command gets text such as `2` and converts
    // it itself.
    const text = insertInputs(expression, inputs);
    const clientCommand = clientCommands.get(cmd);
    if (clientCommand) {
      const errorMessage = clientCommand(text);
      // On failure the console stays open, so the input can be corrected.
      if (errorMessage) PopMgr.Ins.showReason(errorMessage);
      else UIMgr.Ins.close('GMView');
    } else if (isValidJson(text)) {
      // An answer without text counts as success and shows the name of the command.
      const showAnswer = (answer: MakeTestOperR_Test_S2C) => PopMgr.Ins.show(answer.text || `${name}：完成`);
      TestProxy.Ins.MakeTestOperRequest({ cmd, extra: text }, [showAnswer]);
    } else PopMgr.Ins.showReason(`参数不是JSON：${text}`);
  }
}

/** Inserts the inputs into the expression. Without an expression, returns the first input. */
const insertInputs = (expression: string, inputs: readonly string[]): string =>
  expression ? expression.replace(/\$\{(\d+)\}/g, (_, index) => inputs[index] ?? '') : (inputs[0] ?? '');

function isValidJson(text: string): boolean {
  try {
    // Empty text is valid because a command may take no arguments. `JSON.parse` throws on invalid
    // text and doesn't return undefined, so the comparison accepts results such as `null`, `0` and
    // `false`.
    return text === '' || JSON.parse(text) !== undefined;
  } catch {
    return false;
  }
}

/**
 * Returns before the story has loaded, so `run` closes the console at once. A missing story is
 * therefore reported from the callback and not as a return value.
 */
function playStory(id: string): undefined {
  StoryBuilderMgr.Ins.loadStoryTree(Number(id), (tree) => {
    if (tree) StoryMgr.Ins.play(Number(id));
    else PopMgr.Ins.showReason(`没有剧情${id}`);
  });
}

/**
 * A function and not a constant, so that each command sees the fights that exist at that moment.
 */
const getAllFights = () =>
  EnumUtils.getDic(Fight)
    .getValues()
    .map((type) => BattleModule.Ins.getRuntime(type));

/** Sets the speed of running and later fights, except those of the campaign. */
function setFightSpeed(speed: number): void {
  // The module's value serves later fights; the loop changes the scenes that already exist. The
  // campaign scene is left out because `setHangupSpeed` controls it separately.
  BattleModule.Ins.speed = speed;
  for (const { scene } of getAllFights())
    if (scene && scene !== BattleMgr.Ins.sceneOf(CAMPAIGN_FIGHT)) scene.speed = speed;
}

function skipFights(): undefined {
  // The check of `isInBattle` leaves out scenes whose fight isn't running.
  for (const { scene, isInBattle } of getAllFights()) if (isInBattle) scene?.skip();
}

function toggleProfiler(): undefined {
  if (UIMgr.Ins.isOpen('ProfilerView')) UIMgr.Ins.close('ProfilerView');
  else UIMgr.Ins.open('ProfilerView', UILayerType.GM);
}

function openActivity(code: string): string | undefined {
  // Checked first, so that a closed activity gives a message and its view isn't opened.
  if (!activities().isOpen(Number(code))) return `活动${code}没有开放`;
  activities().openViewByCode(Number(code));
  return undefined;
}

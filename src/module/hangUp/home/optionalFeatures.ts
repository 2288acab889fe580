import { type CanyonState, getNextWave } from '#config/challenges/canyon';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { ClassUtils } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { findSingleton } from '#extension/base/singleton';
import { whenClassLoaded } from '#extension/base/whenClassLoaded';

// Data that the home screen reads from other features. A build may not contain these features, so they are found by the
// names of their modules. A missing feature counts as closed.

/** Whether the player can enrol for the next guild war and hasn't done so yet. */
export const canEnrolForWar = (): boolean =>
  findSingleton<{ readonly canEnrol: boolean }>('GuildWarModule')?.canEnrol ?? false;

/** Returns the wave that the player fights next in the canyon. */
export const getNextCanyonWave = (): number =>
  getNextWave(findSingleton<{ stageInfo?: CanyonState }>('CanyonModule')?.stageInfo);

interface ChatDisplay {
  init(node: Node): void;
  dispose(): void;
}

/**
 * Shows broadcasts. Also shows chat messages on `chatNode`, unless the host has closed the world chat. The returned
 * function stops showing broadcasts and messages.
 */
export function showChat(chatNode: Node): () => void {
  const isClosed = SDKMgr.Ins.isSwitchOn(PerformType.CloseWorldChat, true);
  chatNode.active = !isClosed && ClassUtils.isKnown('ChatMinMsgView');
  const displays: ChatDisplay[] = [];
  const show = (name: string, node: Node) =>
    whenClassLoaded<ChatDisplay>(name, (DisplayClass) => {
      const display = new DisplayClass();
      displays.push(display);
      display.init(node);
    });
  const cancelFunctions = [
    show('ChatBroadcastMsgView', chatNode.parent!),
    ...(isClosed ? [] : [show('ChatMinMsgView', chatNode)]),
  ];
  return () => {
    for (const cancel of cancelFunctions) cancel();
    for (const display of displays) display.dispose();
  };
}

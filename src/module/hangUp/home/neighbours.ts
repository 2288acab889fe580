import { type CanyonStage, nextWave } from '#config/challenges/canyon';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { ClassUtils } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { findSingleton } from '#extension/base/singleton';
import { whenLoaded } from '#extension/base/whenLoaded';

// What the home screen reads of features that a build may be without. Each is found by the name of its module, and a
// feature that isn't there answers "closed".

/** The player could take part in the war that comes, and doesn't yet. */
export const canEnrolForWar = (): boolean =>
  findSingleton<{ readonly canEnrol: boolean }>('GuildWarModule')?.canEnrol ?? false;

/** The canyon's present wave. */
export const canyonWave = (): number => nextWave(findSingleton<{ stageInfo?: CanyonStage }>('CanyonModule')?.stageInfo);

interface HomePart {
  init(node: Node): void;
  dispose(): void;
}

/** Shows what is said on the strip, unless the host keeps the talk of the world closed, and broadcasts. The result ends both. */
export function openChat(strip: Node): () => void {
  const isClosed = SDKMgr.Ins.isOn(PerformType.CloseWorldChat, true);
  strip.active = !isClosed && ClassUtils.isKnown('ChatMinMsgView');
  const parts: HomePart[] = [];
  const show = (name: string, node: Node) =>
    whenLoaded<HomePart>(name, (Part) => {
      const part = new Part();
      parts.push(part);
      part.init(node);
    });
  const waiting = [show('ChatBroadcastMsgView', strip.parent!), ...(isClosed ? [] : [show('ChatMinMsgView', strip)])];
  return () => {
    for (const forget of waiting) forget();
    for (const part of parts) part.dispose();
  };
}

import { RefClass } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { LINK_TAPPED_EVENT, RichText } from '#engine/text/RichText';
import { type Tween, tween } from '#engine/tween/Tween';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { SubView } from '#extension/view/SubView';
import { ChatModule, ChatModuleEventType } from '../ChatModule';
import { chatLinkJump } from '../chatLinks';

const LAYOUT_PATH = 'chat/prefabs/view/chat_broadcast_msg_view';
/** Seconds that a broadcast stands still before and after it scrolls. */
const PAUSE_SECONDS = 1.8;
/** Scrolling speed of long texts, in pixels per second. */
const SCROLL_SPEED = 100;

/** Shows broadcasts one after the other on the home screen. Its layout is loaded with the first broadcast. */
@RefClass
export class ChatBroadcastMsgView extends SubView {
  private container: Node | null = null;
  private layout: Prefab | null = null;
  private loadId = -1;
  private runningTween: Tween | null = null;

  override init(container: Node): void {
    this.container = container;
    this.listen(ChatModule.Ins, ChatModuleEventType.ShowBroadcastMsg, this.onBroadcast);
    ChatModule.Ins.showBroadcastMsg();
  }

  override dispose(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.runningTween?.stop();
    if (this.layout) ResourceManager.sInstance.uncacheAsset(this.layout);
    this.root?.destroy();
    this.cleanUp();
    super.dispose();
  }

  private onBroadcast(): void {
    if (this.isInit) {
      if (!this.runningTween) this.showNext();
      return;
    }
    if (this.loadId > 0) return;
    this.loadId = ResourceManager.sInstance.load(LAYOUT_PATH, Prefab, (_, layout) => {
      this.loadId = -1;
      if (layout) this.createRoot(layout);
    });
  }

  private createRoot(layout: Prefab): void {
    ResourceManager.sInstance.cacheAsset(layout);
    this.layout = layout;
    const root = layout.instantiate();
    this.container!.addChild(root);
    super.init(root);
    this.listen(this.ResBase.requireNode('rich_txt'), LINK_TAPPED_EVENT, (_name: string, param: string) =>
      chatLinkJump(param),
    );
    this.showNext();
  }

  private showNext(): void {
    const root = this.root!;
    const entry = ChatModule.Ins.broadcastPopInfoQueue.shift();
    this.runningTween = null;
    root.active = entry !== undefined;
    if (!entry) return;
    const { node } = this.ResBase.requireComponent('rich_txt', RichText);
    this.ResBase.requireComponent('rich_txt', RichText).string = entry.textFlow;
    root.opacity = 0;
    // Waits for the layout pass, because the width of the text isn't known before.
    this.runAfterLayout(() => {
      const start = -node.parent!.width / 2;
      const overflowWidth = Math.max(0, node.width - node.parent!.width);
      node.x = start;
      this.runningTween = tween(root)
        .to(0.2, { opacity: 255 })
        .delay(PAUSE_SECONDS)
        .chain(tween(node).to(overflowWidth / SCROLL_SPEED, { x: start - overflowWidth }))
        .delay(PAUSE_SECONDS)
        .to(0.2, { opacity: 0 })
        .call(() => this.showNext())
        .start();
    });
  }
}

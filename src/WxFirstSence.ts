import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Component } from '#engine/scene/Component';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { Main } from './Main';

const RETRY_DELAY_MS = 2000;

/**
 * Component of the start scene that mini-game platforms show first. It shows a loading bar while the bundle "main"
 * loads, and is removed when the login screen is visible.
 */
@RefClass
export class WxFirstSence extends Component {
  override start(): void {
    ResourceManager.sInstance.loadBundle('main', (error) => {
      if (error) clock.after(RETRY_DELAY_MS, () => this.start());
      else this.onLoadMainBundleDone();
    });
  }

  onLoginViewOpenDone(): void {
    this.node.removeFromParent();
  }

  private onLoadMainBundleDone(): void {
    this.node.parent?.addComponent<Main>('Main', { wxFirstSceneComponent: this });
  }
}

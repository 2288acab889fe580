import { ViewDarkMask } from '#component/stack/ViewDarkMask';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import { Prefab } from '#engine/layout/Prefab';
import { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import './FightUpEffect';
import { PrefabEffectBase } from './PrefabEffectBase';

export enum CommonEffectViewArgTyep {
  /** An animated effect. `source` is the name of the effect. */
  spine = 0,
  /** A prefab with a `PrefabEffectBase` at its root. `source` is the path of the prefab. */
  prefab = 1,
}

export interface CommonEffectArgs {
  readonly type: CommonEffectViewArgTyep;
  readonly source: string;
  /** Data for the effect of a prefab. */
  readonly data?: unknown;
  /** Whether the screen is darkened during the effect. */
  readonly isDark?: boolean;
}

/**
 * Plays effects above all screens, and closes after the last one. If an effect is requested while it is already
 * running, it starts again.
 */
@RefClass
export class CommonEffectView extends BaseView<CommonEffectArgs> {
  override readonly skinName = 'resources/prefabs/view/common/commonEffectView';
  override useDefaultAnimation = false;
  override isPlayDefaultCloseSound = false;

  private readonly mask = new ViewDarkMask();
  private readonly effects = new Map<string, Node>();

  /** Lets touches through, so that the player can continue to use the screen below. */
  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
    root.addChild(this.mask.node);
  }

  override updateView(args: CommonEffectArgs): void {
    this.mask.active = args.isDark === true;
    const { source, type } = args;
    const runningEffect = this.effects.get(source);
    if (runningEffect) this.startEffect(runningEffect, args);
    else if (type === CommonEffectViewArgTyep.spine) this.addEffect(createSpine(source), args);
    else this.loadEffect(args);
  }

  override onClose(): void {
    for (const effect of this.effects.values()) effect.destroy();
    this.effects.clear();
    this.mask.active = false;
  }

  private loadEffect(args: CommonEffectArgs): void {
    const id = ResourceManager.sInstance.load(args.source, Prefab, (_, layout) => {
      if (layout) this.addEffect(layout.instantiate(), args);
      else this.endEffect(args.source);
    });
    this.addCleanup(() => ResourceManager.sInstance.stopLoad(id));
  }

  private addEffect(effect: Node, args: CommonEffectArgs): void {
    this.effects.set(args.source, effect);
    this.root!.addChild(effect);
    this.startEffect(effect, args);
  }

  private startEffect(effect: Node, { source, data }: CommonEffectArgs): void {
    const done = () => this.endEffect(source);
    effect.getComponent(PrefabEffectBase)?.play(data, done);
    const spine = effect.getComponent(GameSpine);
    spine?.setCompleteListener(done);
    spine?.play(source, false, true);
  }

  private endEffect(source: string): void {
    this.effects.get(source)?.destroy();
    this.effects.delete(source);
    if (this.effects.size === 0) this.close();
  }
}

function createSpine(name: string): Node {
  const node = new Node(name);
  node.addComponent(GameSpine, { source: ResPathUtils.getNewUIEffectPath(name) });
  return node;
}

import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { RuneModule, RuneModuleEventType } from '../gear/RuneModule';
import { RuneChewer } from './RuneChewer';
import { getResolveRewards, type RuneAmount, resolveRunes } from './resolveRunes';

/** Takes apart a chosen number of runes from a stack. */
@RefClass
export class RuneReSolveView extends BasePanel<{ readonly uuid: string }> {
  override readonly skinName = 'rune/prefabs/runeReSolveView';
  private uuid = '';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('resolveBtn', this.resolve);
    this.listen(this.amountChooser, MultOptGroupTypes.NumberChanged, this.showRewards);
    this.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, () => this.runOnNextFrame(this.showStack));
  }

  override updateView({ uuid }: { readonly uuid: string }): void {
    this.uuid = uuid;
    this.amountChooser.num = 1;
    this.showStack();
  }

  private get amountChooser(): MultOptGroup {
    return this.component('optGroup', MultOptGroup);
  }

  private get amountToResolve(): RuneAmount {
    const { uuid } = this;
    return { uuid, code: RuneModule.Ins.getRuneByUuid(uuid)?.code ?? 0, num: this.amountChooser.num };
  }

  /** Updates the panel. Closes it if the stack is used up or a hero has put the rune on. */
  private showStack(): void {
    const rune = RuneModule.Ins.getRuneByUuid(this.uuid);
    if (!rune || !RuneModule.Ins.isUnused(rune)) {
      this.close();
      return;
    }
    const { code = 0, num = 1 } = rune;
    Object.assign(this.amountChooser, { min: 1, max: num });
    this.component('runeItem', BaseItem).data = { type: Entity.EEntityTypeRune, code, num };
    this.showRewards();
  }

  private resolve(): void {
    resolveRunes([this.amountToResolve], this.closeOnSuccess('resolveBtn'));
  }

  private showRewards(): void {
    this.component('gains', ListView).dataProvider = getResolveRewards([this.amountToResolve]);
    this.component('chewer', RuneChewer).playChewing();
  }
}

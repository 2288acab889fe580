/*
 * Shows one command of a list and runs it with the typed inputs. `dataChanged` fills the name and
 * the list of inputs, and a tap on `btn_ok` collects their texts for `GMCustomCommand.run`.
 * Whether the command is a favourite is kept in `GMModule`, whose event updates the icon, so rows
 * of the same command on two pages stay in step.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { GMEventType, GMModule } from '../GMModule';
import type { GMCommandItem } from './GMCommandItem';
import { GMCustomCommand } from './GMCustomCommand';
import type { GMInput } from './GMInput';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMCommand: GMCommand;
  }
}

/** Row with a command and its inputs. */
@RefClass
export class GMCommand extends BaseItemRenderComponent<GMCommandItem> {
  lb_name: Label | null = null;
  paramsList: ListView | null = null;
  btn_ok: GameButton | null = null;
  /** Adds the command to the favourites, or removes it. */
  btn_add: CommonButtonComponent | null = null;
  btn_collectIcon: GameSprite | null = null;
  private shownCommand: GMCommandItem | null = null;

  /** Keeps the typed text while the row shows the same command. */
  override dataChanged(): void {
    // Compares references. Lists are refilled with new arrays of the same command objects, so
    // copying those objects on the way would reset the typed text.
    if (this.data === this.shownCommand) return;
    this.shownCommand = this.data;
    const { name, commandParasm } = this.data;
    this.lb_name!.string = name;
    this.paramsList!.node.active = commandParasm.length > 0;
    // Each input needs this number to work out its share of the row: with 3 inputs it is 2, for 2
    // gaps.
    const neighbours = commandParasm.length - 1;
    this.paramsList!.dataProvider = commandParasm.map((input) => ({ ...input, neighbours }));
    this.updateFavouriteIcon();
  }

  protected override attach(): void {
    super.attach();
    this.listen(this.btn_ok!, BtnEventType.OnTouchTap, this.runCommand);
    this.listen(this.btn_add!, BtnEventType.OnTouchTap, () => GMModule.Ins.collect(this.data.name));
    this.listen(GMModule.Ins, GMEventType.CollectionUpdate, this.updateFavouriteIcon);
    // Refreshes a row that is attached again, as favourites may have changed while it wasn't
    // listening. Before the first `dataChanged` there is no command to look up.
    if (this.shownCommand) this.updateFavouriteIcon();
  }

  private runCommand(): void {
    // The position in the list is the number of the placeholder: the text at index 0 replaces
    // `${0}`.
    const inputs = this.data.commandParasm.map((_, i) => (this.paramsList!.getItemCompByIndex(i) as GMInput).text);
    GMCustomCommand.run(this.data, inputs);
  }

  private updateFavouriteIcon(): void {
    this.btn_collectIcon!.node.active = GMModule.Ins.collection.includes(this.data.name);
  }
}

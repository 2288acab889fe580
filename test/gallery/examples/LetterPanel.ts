/*
 * Fills three labels from one letter; the receive, later and close buttons all do the same thing,
 * which is to close the panel.
 */
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType } from '#extension/component/GameButton';

interface Letter {
  theme: string;
  from: string;
  text: string;
}

@RefClass
export class LetterPanel extends BasePanel<Letter> {
  override readonly skinName = 'gallery/prefabs/letterPanel';

  override updateView({ theme, from, text }: Letter): void {
    this.label('lb_theme').string = theme;
    this.label('lb_from').string = from;
    this.label('lb_text').string = text;
  }

  override addEvents(): void {
    // A name added here gets the same closing handler, so a button that must do more needs its own
    // listener.
    for (const name of ['btn_close', 'btn_receive', 'btn_later']) {
      this.listen(this.getButton(name), BtnEventType.OnTouchTap, this.close);
    }
  }
}

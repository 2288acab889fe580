/*
 * Fills the shared parcel panel with a hero's name, model and base attributes, and plays the
 * hero's voice once the content is shown. The loader turns the received record into configuration
 * data, and without a known hero there is no content.
 */
import { toDisplayedAttributes } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { BASE_ATTRIBUTES } from '../../common/hero/heroDisplay';
import { HeroDataLoader } from '../../entity/loader/HeroDataLoader';
import { type ParcelContent, ParcelPanel } from '../../growth/parcel/ParcelPanel';
import { HeroModule } from '../HeroModule';

/** Presents a hero that the player has just got. */
@RefClass
export class NewHeroGetView extends ParcelPanel<EntityRecord> {
  override readonly skinName = 'hero/prefabs/newHeroGetView';
  private code = 0;

  protected override getContent(record: EntityRecord): ParcelContent | undefined {
    const loader = new HeroDataLoader();
    loader.init(record);
    if (!loader.isKnown) return undefined;
    const { name, model, code, config } = loader;
    // Only the code is passed, so the attributes are those of the hero's kind, without any level
    // or rank of an owned copy. A base attribute that the hero lacks is shown as 0.
    const attributes = toDisplayedAttributes(HeroUtils.getAttributes({ code }));
    // Kept for `onContentShown`, which gets no arguments.
    this.code = code;
    return {
      heroCode: code,
      quality: config.color,
      name,
      model,
      attr: BASE_ATTRIBUTES.map((type) => [type, attributes[type] ?? 0]),
      profession: config.profession,
      race: config.race,
    };
  }

  protected override onContentShown(): void {
    HeroModule.Ins.playHeroVoice(this.code);
  }
}

import { boxContentsOf } from '#config/itemRules';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { BagModule } from './BagModule';
import type { ItemVo } from './ItemVo';

/** Returns an owned box in which all things have the given type. */
export const findBoxWith = (type: Entity): ItemVo | undefined =>
  BagModule.Ins.allItems.find(({ config }) => {
    const contents = config?.useType === Use.Direct ? boxContentsOf(config) : [];
    return contents.length > 0 && contents.every(([contentType]) => contentType === type);
  });

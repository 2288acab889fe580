import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { BUTTON_TYPE, type HomeButtons } from '../common/HomeButton';
import { ShopMgr } from './ShopMgr';

export default {
  Shop: {
    icon: 'hangup/ui/common_icon_heishi',
    buttonType: BUTTON_TYPE.LEFT_BOTTOM,
    label: '黑市',
    noticeType: NoticeType.SHOP_ShopTypeRefresh,
    unlockModule: Module.ShopMystical,
    target: 'ShopRefreshView',
    clickFunc: () => ShopMgr.Ins.openByType({ shopType: Shop.ShopTypeRefresh }),
  },
} satisfies HomeButtons;

import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { BUTTON_TYPE, type HomeButtons } from '../../common/HomeButton';
import { type ActivityData, toActivity } from '../activities';
import { codeOf, isOpenWith, listOf } from '../records';

const { SevenLoginDay } = EActivityType_Activity_Enum;

interface Week extends ActivityData {
  readonly tasks?: Readonly<Record<string, { readonly code: number | string; readonly targeted?: unknown }>>;
}

/** A task of the week is left to claim. */
const hasTask = isOpenWith(SevenLoginDay, ({ tasks }: Week, { config }) => {
  const open = Object.values(tasks ?? {}).filter(({ targeted }) => !targeted);
  return listOf(config?.[1]).some((row) => open.some(({ code }) => Number(code) === codeOf(row)));
});

export default {
  Activity12: {
    icon: 'hangup/ui/common_icon_qrqd',
    buttonType: BUTTON_TYPE.ICON_WITH_TIME,
    noticeType: NoticeType.makeActivityType(SevenLoginDay),
    isOpenFunc: hasTask,
    ...toActivity(SevenLoginDay),
  },
} satisfies HomeButtons;

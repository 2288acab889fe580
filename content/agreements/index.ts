import { GAME_TITLE } from '#define/GameTitle';
import type { ContentFile } from '../build/Made';
import { AGE_NOTICE, PRIVACY_POLICY, USER_AGREEMENT } from './texts';

const json = (record: object) => JSON.stringify(record).replaceAll('{game}', GAME_TITLE);

/** What players agree to. A host that needs words of its own names another file in the switch `UserAndPrivacy`. */
export const agreementFiles = (): ContentFile[] => [
  { path: 'ext-res/userProto/default.json', data: json({ user: USER_AGREEMENT, privacy: PRIVACY_POLICY }) },
  { path: 'ext-res/userProto/age16.json', data: json({ age16: AGE_NOTICE }) },
];

import { GAME_TITLE } from '#define/GameTitle';
import type { ContentFile } from '../build/StepResult';
import { AGE_NOTICE, DEFAULT_TERMS, MINI_GAME_TERMS, privacyPolicy, userAgreement } from './texts';

const toJson = (record: object) => JSON.stringify(record).replaceAll('{game}', GAME_TITLE);

/**
 * Versions of the agreements, by name. The remote setting `UserAndPrivacy` selects the version that players must
 * accept.
 */
const TERMS = Object.entries({ default: DEFAULT_TERMS, qq_xyx: MINI_GAME_TERMS });

export const agreementFiles = (): ContentFile[] => [
  ...TERMS.map(([name, variant]) => ({
    path: `ext-res/userProto/${name}.json`,
    data: toJson({ user: userAgreement(variant), privacy: privacyPolicy(variant) }),
  })),
  { path: 'ext-res/userProto/age16.json', data: toJson({ age16: AGE_NOTICE }) },
];

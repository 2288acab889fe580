import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { activity } from '#sandbox/features/activity/activity';

/** The client knows what it announces. */
activity({ code: Code.ActivityPreview, dataOf: () => ({}) });

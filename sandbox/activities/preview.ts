import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { activity } from '#sandbox/features/activity/activity';

/** No data: the client already knows the activities that it announces. */
activity({ code: Code.ActivityPreview, dataOf: () => ({}) });

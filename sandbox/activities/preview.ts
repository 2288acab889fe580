import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { registerActivity } from '#sandbox/features/activity/registerActivity';

/** No data: the client already knows the activities that it announces. */
registerActivity({ code: Code.ActivityPreview, dataOf: () => ({}) });

import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { registerActivity } from '#sandbox/features/activity/registerActivity';

/** This activity announces other activities. It sends no data, because the client already knows them. */
registerActivity({ code: Code.ActivityPreview, dataOf: () => ({}) });

import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** The id of the present check-in activity; none while nothing goes on. */
export const getActivityId = () => result(request.get<string | null>('/app/user/activityId'));

/** Whether the user has checked in. Without `isQuery` the call checks them in. */
export const userRegistration = (activityId: string, isQuery: boolean) =>
  result(request.get<boolean | null>('/app/user/registration', { activityId, isQuery }));

import { useRequest } from '@/core/hooks/use-request';
import { getComputeApplyEnterpriseList } from '../api';

/** Companies that accept applications. Reloaded whenever the screen gains focus. */
export const useEnterprises = () => {
  const request = useRequest(getComputeApplyEnterpriseList, [], { onFocus: true });
  const { data } = request;
  return { request, enterprises: Array.isArray(data) ? data.filter(Boolean) : [] };
};

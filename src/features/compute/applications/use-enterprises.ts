import { useRequest } from '@/core/hooks/use-request';
import { getComputeApplyEnterpriseList } from '../api';

/** The companies that take applications, read again whenever the user comes back. */
export const useEnterprises = () => {
  const request = useRequest(getComputeApplyEnterpriseList, [], { onFocus: true });
  const { data } = request;
  return { request, enterprises: Array.isArray(data) ? data.filter(Boolean) : [] };
};

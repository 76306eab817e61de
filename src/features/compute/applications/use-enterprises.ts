import { useRequest } from '@/core/hooks/use-request';
import { getComputeApplyEnterpriseList, type ComputeApplyEnterprise } from '../api';

export const validEnterprises = (list: readonly ComputeApplyEnterprise[] | null | undefined) =>
  Array.isArray(list) ? list.filter(Boolean) : [];

/** Companies that accept applications. Reloaded whenever the screen gains focus. */
export const useEnterprises = () => {
  const request = useRequest(getComputeApplyEnterpriseList, [], { onFocus: true });
  return { request, enterprises: validEnterprises(request.data) };
};

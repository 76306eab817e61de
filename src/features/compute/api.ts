import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** A company that takes applications for the circulation of compute power. */
export type ComputeApplyEnterprise = {
  id: string;
  name?: string;
  exchangeRate?: number | string | null;
};

/** In the order that the platform recommends. */
export const getComputeApplyEnterpriseList = () =>
  result(request.get<ComputeApplyEnterprise[] | null>('/user/compute/apply/enterprise/list'));

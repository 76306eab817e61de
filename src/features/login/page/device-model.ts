import { system } from '@/device/system';

/** Header of all login requests. */
export const DEVICE_MODEL = { 'X-Device-Model': `${system.brand}-${system.model}` };

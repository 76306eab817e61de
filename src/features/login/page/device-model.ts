import { system } from '@/device/system';

/** Every call that logs somebody in names the phone. */
export const DEVICE_MODEL = { 'X-Device-Model': `${system.brand}-${system.model}` };

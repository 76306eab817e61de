import { system } from '@/device/system';

/** Whether the device is a tablet, regardless of the window's size. */
export const isPad = system.isTablet;

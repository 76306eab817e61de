import { system } from '@/device/system';

/** True on tablets. It stays as it is while the app runs, whatever the size of the window. */
export const isPad = system.isTablet;

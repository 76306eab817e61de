import Constants from 'expo-constants';
import type defaults from '../../settings.json';

/** Build settings from settings.json: hosts, ids and keys of external services. */
export type Settings = typeof defaults;

export const settings = Constants.expoConfig?.extra?.settings as Settings;

import Constants from 'expo-constants';
import type defaults from '../../settings.json';

/** What the build was given: hosts, ids and keys of outside services (settings.json). */
export type Settings = typeof defaults;

export const settings = Constants.expoConfig?.extra?.settings as Settings;

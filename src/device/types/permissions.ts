/** Permission names as the systems define them. */
export type PermissionName =
  | 'CAMERA'
  // iOS
  | 'MICROPHONE'
  | 'PHOTO_LIBRARY'
  | 'PHOTO_LIBRARY_ADD_ONLY'
  | 'LOCATION_WHEN_IN_USE'
  // Android
  | 'RECORD_AUDIO'
  | 'READ_EXTERNAL_STORAGE'
  | 'READ_MEDIA_IMAGES'
  | 'READ_MEDIA_VISUAL_USER_SELECTED'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'ACCESS_FINE_LOCATION'
  | 'ACCESS_COARSE_LOCATION'
  | 'POST_NOTIFICATIONS';

/**
 * `denied` can be requested again, `blocked` can only be changed in the system settings, and
 * `unavailable` means that the device lacks the feature.
 */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(name: PermissionName): Promise<PermissionStatus>;
  /** Requests all permissions and returns the results in the same order. */
  request(names: readonly PermissionName[], rationale?: Rationale): Promise<PermissionStatus[]>;
  /** Opens the app's page in the system settings; throws on failure. */
  openSettings(): Promise<void>;
};

/** Explanation that Android may show before it repeats a request. */
export type Rationale = { title: string; message: string; buttonPositive: string };

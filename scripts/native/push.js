const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withEntitlementsPlist,
} = require('expo/config-plugins');

const CHANNEL = 'default';

const insertAfter = (text, place, added) => {
  if (!text.includes(place)) throw new Error(`Nothing can be added after "${place}"`);
  return text.replace(place, () => place + added);
};

/** The Android library takes its key from the manifest, and does not build without one. */
const onAndroid = (config, appKey) => {
  const filled = withAppBuildGradle(config, build => {
    const { modResults: file } = build;
    const values = `JPUSH_PKGNAME: "${config.android?.package}", JPUSH_APPKEY: "${appKey}", JPUSH_CHANNEL: "${CHANNEL}"`;
    const added = `\n        manifestPlaceholders += [${values}]`;
    file.contents = insertAfter(file.contents, 'defaultConfig {', added);
    return build;
  });
  return withAndroidManifest(filled, manifest => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const { addMetaDataItemToMainApplication: add } = AndroidConfig.Manifest;
    add(app, 'JPUSH_APPKEY', appKey);
    add(app, 'JPUSH_CHANNEL', CHANNEL);
    return manifest;
  });
};

/** What the iOS library expects of the app's delegate. The library is reached by name, so that nothing else is linked. */
const DELEGATE = `

  // Push notifications
  private func tell(_ event: String, _ content: [AnyHashable: Any]?) {
    NotificationCenter.default.post(name: Notification.Name(event), object: content)
  }

  public override func application(
    _ application: UIApplication,
    didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
  ) {
    let service = NSClassFromString("JPUSHService") as AnyObject?
    _ = service?.perform(NSSelectorFromString("registerDeviceToken:"), with: deviceToken)
    super.application(application, didRegisterForRemoteNotificationsWithDeviceToken: deviceToken)
  }

  @objc func networkDidReceiveMessage(_ message: NSNotification) {
    tell("J_CUSTOM_NOTIFICATION_EVENT", message.userInfo)
  }

  @objc(jpushNotificationCenter:willPresentNotification:withCompletionHandler:)
  func present(_ center: UNUserNotificationCenter, _ notification: UNNotification, _ show: @escaping (Int) -> Void) {
    tell("J_APNS_NOTIFICATION_ARRIVED_EVENT", notification.request.content.userInfo)
    show(Int(UNNotificationPresentationOptions([.banner, .list, .sound]).rawValue))
  }

  @objc(jpushNotificationCenter:didReceiveNotificationResponse:withCompletionHandler:)
  func open(_ center: UNUserNotificationCenter, _ response: UNNotificationResponse, _ done: @escaping () -> Void) {
    tell("J_APNS_NOTIFICATION_OPENED_EVENT", response.notification.request.content.userInfo)
    done()
  }
`;

const onIos = config => {
  const delegating = withAppDelegate(config, delegate => {
    const { modResults: file } = delegate;
    const contents = insertAfter(file.contents, 'import React\n', 'import UserNotifications\n');
    file.contents = insertAfter(
      contents,
      'var reactNativeFactory: RCTReactNativeFactory?',
      DELEGATE,
    );
    return delegate;
  });
  return withEntitlementsPlist(delegating, entitlements => {
    // Xcode itself writes "production" into what goes to the store
    entitlements.modResults['aps-environment'] = 'development';
    return entitlements;
  });
};

/** Prepares the native projects for push notifications; without a key iOS gets none of it. */
module.exports = (config, { appKey }) => {
  const prepared = onAndroid(config, appKey);
  return appKey ? onIos(prepared) : prepared;
};

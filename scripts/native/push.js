const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withEntitlementsPlist,
} = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const CHANNEL = 'default';

const insertAfter = (content, anchor, added) => replaceOnce(content, anchor, anchor + added);

/** The Android library reads its key from the manifest and does not build without one. */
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
    // the library lets other apps start this service, which only the app itself needs
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
    const $ = {
      'android:name': 'cn.jiguang.plugins.service.JCoreModuleService',
      'android:exported': 'false',
      'tools:replace': 'android:exported',
    };
    app.service = [...(app.service ?? []), { $ }];
    return manifest;
  });
};

/**
 * Methods that the iOS library expects in the app delegate. The library is called by name, so that
 * it need not be linked here.
 */
const DELEGATE = `

  // Push notifications
  private func notify(_ event: String, _ content: [AnyHashable: Any]?) {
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
    notify("J_CUSTOM_NOTIFICATION_EVENT", message.userInfo)
  }

  @objc(jpushNotificationCenter:willPresentNotification:withCompletionHandler:)
  func present(_ center: UNUserNotificationCenter, _ notification: UNNotification, _ show: @escaping (Int) -> Void) {
    notify("J_APNS_NOTIFICATION_ARRIVED_EVENT", notification.request.content.userInfo)
    show(Int(UNNotificationPresentationOptions([.banner, .list, .sound]).rawValue))
  }

  @objc(jpushNotificationCenter:didReceiveNotificationResponse:withCompletionHandler:)
  func open(_ center: UNUserNotificationCenter, _ response: UNNotificationResponse, _ done: @escaping () -> Void) {
    notify("J_APNS_NOTIFICATION_OPENED_EVENT", response.notification.request.content.userInfo)
    done()
  }
`;

const onIos = config => {
  const withDelegate = withAppDelegate(config, delegate => {
    const { modResults: file } = delegate;
    const contents = insertAfter(file.contents, 'import React\n', 'import UserNotifications\n');
    file.contents = insertAfter(
      contents,
      'var reactNativeFactory: RCTReactNativeFactory?',
      DELEGATE,
    );
    return delegate;
  });
  return withEntitlementsPlist(withDelegate, entitlements => {
    // Xcode replaces this with "production" in store builds
    entitlements.modResults['aps-environment'] = 'development';
    return entitlements;
  });
};

/** Sets up push notifications in the native projects. iOS only gets them if there is a key. */
module.exports = (config, { appKey }) => {
  const prepared = onAndroid(config, appKey);
  return appKey ? onIos(prepared) : prepared;
};

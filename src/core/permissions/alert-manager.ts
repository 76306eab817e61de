import { MyAlert } from '@/core/overlays/alert';
import { permissions } from '@/device/permissions';
import { isAndroid } from './platform';

type PermissionAlert = {
  visible: true;
  title: string;
  message: string;
  onConfirm: () => void;
  onCancel: () => void;
};

type Presenter = (alert: PermissionAlert) => void;

const showSettingsInstructions = () =>
  MyAlert.alert('提示', '无法自动打开设置页面，请手动前往系统设置开启权限');

/** Opens the system's settings, or shows an alert with instructions if that fails. */
export const openSettings = (otherwise = showSettingsInstructions) => {
  permissions.openSettings().catch(otherwise);
};

/** Alert for blocked permissions, with a button that opens the system's settings. */
export class PermissionAlertManager {
  private static instance: PermissionAlertManager | undefined;
  private presenter: Presenter | undefined;

  static getInstance() {
    return (PermissionAlertManager.instance ??= new PermissionAlertManager());
  }

  /** Replaces the app's alert on Android. */
  setCustomAlertCallback(presenter: Presenter) {
    this.presenter = presenter;
  }

  /** Resolves to true if the user opened the settings. */
  showPermissionBlockedAlert(title: string, message: string): Promise<boolean> {
    return new Promise(resolve => {
      const confirm = () => {
        openSettings(() => this.showFallbackAlert());
        resolve(true);
      };
      const cancel = () => resolve(false);
      if (this.presenter && isAndroid()) this.showCustomAlert(title, message, confirm, cancel);
      else this.tryNativeAlert(title, message, confirm, cancel);
    });
  }

  tryNativeAlert(title: string, message: string, onConfirm: () => void, onCancel: () => void) {
    const buttons = [
      { text: '取消', onPress: onCancel },
      { text: '去设置', onPress: onConfirm },
    ];
    MyAlert.alert(title, message, buttons, onCancel);
  }

  showCustomAlert(title: string, message: string, onConfirm: () => void, onCancel: () => void) {
    this.presenter?.({ visible: true, title, message, onConfirm, onCancel });
  }

  showFallbackAlert() {
    MyAlert.alert('提示', '请手动前往系统设置 > 应用权限中开启相关权限', [{ text: '知道了' }]);
  }
}

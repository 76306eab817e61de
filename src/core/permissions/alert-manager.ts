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

const tellHowToOpenSettings = () =>
  MyAlert.alert('提示', '无法自动打开设置页面，请手动前往系统设置开启权限');

/** Leads to the system's settings; where they do not open, an alert says how to get there. */
export const openSettings = (otherwise = tellHowToOpenSettings) => {
  permissions.openSettings().catch(otherwise);
};

/** Leads a user with a blocked permission to the system's settings. */
export class PermissionAlertManager {
  private static instance: PermissionAlertManager | undefined;
  private presenter: Presenter | undefined;

  static getInstance() {
    return (PermissionAlertManager.instance ??= new PermissionAlertManager());
  }

  /** Shows the dialog in another way than the app's alerts, on Android. */
  setCustomAlertCallback(presenter: Presenter) {
    this.presenter = presenter;
  }

  /** True when the user chose to go to the settings. */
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

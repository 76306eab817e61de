/*
 * Opens the update link by trying a list of addresses in turn, and falls back to an alert that
 * shows the link shortened but copies it in full.
 */
import { MyAlert } from '@/core/overlays/alert';
import { Toast } from '@/core/overlays/toast';
import { clipboard } from '@/device/clipboard';
import { links } from '@/device/links';
import { system } from '@/device/system';
import { appStorePage, type VersionUpdateInfo } from './lookup';

/**
 * Results have at most 50 characters: 47 from the link and 3 dots.
 */
const shorten = (link: string) => (link.length > 50 ? `${link.slice(0, 47)}...` : link);

const copy = async (link: string) => {
  await clipboard.copy(link);
  Toast.show({ kind: 'success', message: '复制成功', duration: 1.2 });
};

/** Opens the App Store or the download. If that fails, an alert offers to copy the link. */
export const openUpdate = async ({ updateUrl, trackViewUrl }: VersionUpdateInfo) => {
  // On iOS the App Store app comes first, then the web page. `trackViewUrl` is optional, so the
  // loop skips empty addresses.
  const addresses =
    system.os === 'ios' ? [appStorePage(updateUrl), trackViewUrl, updateUrl] : [updateUrl];
  for (const address of addresses) if (address && (await links.open(address))) return;
  MyAlert.alert(
    '温馨提示',
    `无法直接打开链接：\n${shorten(updateUrl)}\n\n您可以点击下方按钮复制链接后在浏览器中尝试打开。`,
    [
      { text: '取消' },
      { text: '复制链接', isLinearGradient: true, onPress: () => copy(updateUrl) },
    ],
  );
};

/*
 * Lists sample version offers, each behind a button that passes it to showVersionUpdate. The
 * offers are built once when the module loads.
 */
import type { VersionUpdateInfo } from '@/core/version/lookup';
import { EnvTag } from '@/ui/EnvTag';
import { useVersionUpdate } from '@/ui/overlays/VersionUpdateProvider';
import { Choice } from './Choice';

const SHORT = '1. 全新首页，资产一目了然\r\n2. 流转确认更快\r\n3. 修复已知问题';

/**
 * The spread comes last so that the given fields win over the defaults: the forced offer differs
 * from the optional one in isForceUpdate alone.
 */
const offer = (given: Partial<VersionUpdateInfo>): VersionUpdateInfo => ({
  hasUpdate: true,
  version: '1.1.0',
  updateDescription: SHORT,
  updateUrl: 'https://example.com/varnel.apk',
  isForceUpdate: false,
  ...given,
});

/**
 * The long notes repeat the three lines of SHORT eight times, which makes 24.
 */
const OFFERS = {
  Optional: offer({}),
  Forced: offer({ isForceUpdate: true }),
  'Without notes': offer({ updateDescription: '' }),
  'Long notes and version': offer({
    version: 'v12.10.2026-release-candidate.4 (20261014)',
    updateDescription: `${SHORT}\n`.repeat(8),
  }),
};

export function Start() {
  const { showVersionUpdate } = useVersionUpdate();
  return (
    <>
      <EnvTag />
      {Object.entries(OFFERS).map(([name, info]) => (
        <Choice key={name} name={name} onPress={() => showVersionUpdate(info)} />
      ))}
    </>
  );
}

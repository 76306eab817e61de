import type { Dictionary } from '@/core/api/dictionaries';
import type { FeatureConfig } from '@/core/stores/features';
import type { AppVersionRecord } from '@/core/version/lookup';
import type { Api } from '../http/api';
import type { Call } from '../http/call';

type NamedDictionary = Dictionary & { dictCode: string };

const dictionary = (call: Call, dictCode: string): NamedDictionary => ({
  dictCode,
  systemDictItemDtoList: (call.world.dictionaries[dictCode] ?? []).map(
    ([itemValue, zh, en, displayColor]) => ({
      itemValue,
      itemName: call.isEnglish ? en : zh,
      displayColor,
    }),
  ),
});

export const systemRoutes = ({ get, open, bare }: Api) => {
  open.get<AppVersionRecord>('/app/getLastVersion', ({ world, fields }) => {
    const { version, forced, notes } = world.release;
    const updateType = forced ? 'force' : 'optional';
    if (fields.platform === 'IOS') return { IOS: { updateType } };
    const apkUrl = 'https://files.varnel.example/varnel.apk';
    return { Android: { latestVersion: version, updateType, releaseNotes: notes, apkUrl } };
  });

  // stands in for the App Store's lookup service; a setting of the app selects the address
  bare.get('/lookup', ({ world: { release } }) =>
    Response.json({
      resultCount: 1,
      results: [
        {
          version: release.version,
          releaseNotes: release.notes,
          trackViewUrl: 'https://apps.apple.com/app/id1000000000',
        },
      ],
    }),
  );

  /** The name of the document contains the version of the app. */
  bare.get('/app-permissions/:document{\\d+\\.\\d+\\.\\d+-\\d+\\.json}', ({ world }) =>
    world.features
      ? Response.json(world.features satisfies FeatureConfig)
      : new Response('', { status: 404 }),
  );

  get<Dictionary>('/system/dict/getDictDetailByDictCode', call =>
    dictionary(call, call.text('dictCode')),
  );
  get<NamedDictionary[]>('/system/dict/getDictListByDictCode', call =>
    call
      .text('dictCode')
      .split(',')
      .map(code => dictionary(call, code)),
  );
};

import type { ScreenEntry } from '@/core/navigation/screens';

export const gameScreens: readonly ScreenEntry[] = [
  {
    name: 'GameList',
    getComponent: () => require('./list/GameList').GameList,
    options: { animation: 'fade' },
  },
  { name: 'UnityWebGL', getComponent: () => require('./screen/UnityWebGL').UnityWebGL },
  {
    name: 'ParticipationRecords',
    getComponent: () =>
      require('./records/participation/ParticipationRecords').ParticipationRecords,
  },
  {
    name: 'GameParticipationDetail',
    getComponent: () => require('./records/GameParticipationDetail').GameParticipationDetail,
  },
  {
    name: 'GameMetricRoundDetail',
    getComponent: () => require('./records/metrics/GameMetricRoundDetail').GameMetricRoundDetail,
  },
  {
    name: 'GameInvestRoundDetail',
    getComponent: () => require('./records/rounds/GameInvestRoundDetail').GameInvestRoundDetail,
  },
  {
    name: 'GameInvestAppeal',
    getComponent: () => require('./records/rounds/GameInvestAppeal').GameInvestAppeal,
  },
];

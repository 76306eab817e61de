import { StyleSheet, View } from 'react-native';
import { QelPoolRechargeQueue } from '../queue/QelPoolRechargeQueue';
import { QelPoolDetails } from './QelPoolDetails';
import type { Pool } from './use-pool';

/** Tab with the balance of a project's QEL pool and its recharge queue. */
export function QelPoolModules({ pool, projectId }: { pool: Pool; projectId: string }) {
  return (
    <View style={styles.page}>
      <QelPoolDetails
        overview={pool.overview}
        request={pool.overviewRequest}
        projectId={projectId}
      />
      <QelPoolRechargeQueue queue={pool.queue} request={pool.queueRequest} projectId={projectId} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 8, paddingHorizontal: 16 } });

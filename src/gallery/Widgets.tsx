/*
 * Shows small display widgets with values that include their edge cases, such as zero, a tiny
 * fraction, an empty text, a very long name and a badge without children. Nearly all of the data
 * is fixed. The exception is unread, which a press on the first badge raises and which is printed
 * again at the bottom.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Badge } from '@/ui/widgets/Badge';
import { DataItem } from '@/ui/widgets/DataItem';
import { Empty } from '@/ui/widgets/Empty';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { PricePercent } from '@/ui/widgets/PricePercent';
import { StatusTag } from '@/ui/widgets/StatusTag';

/**
 * The order matters: the labels of the tags are looked up by position, so 'default' takes the
 * first label and 'partly' the sixth. A status added here needs a label at the same place there,
 * or its tag has no text.
 */
const STATUSES = ['default', 'wait', 'success', 'failed', 'reject', 'partly'] as const;
const CORNERS = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

export function Widgets() {
  const { ToastSuccess } = useToast();
  // Two presses lead from 98 over 99 to 100, so the step from two digits to three is easy to see.
  const [unread, setUnread] = useState(98);
  // The percentages serve as their own keys and so must differ from each other. Among the badges,
  // a count of 0 and a count of 5 above a maxCount of 3 sit next to plain ones, and some have no
  // child to attach to. The status tags are drawn twice, first without and then with icons; that
  // outer key goes through String because a boolean is not a valid key type.
  return (
    <>
      <View style={styles.row}>
        {(['comment', 'article', 'search', 'prod'] as const).map(type => (
          <Empty key={type} type={type} desc={type} style={styles.half} />
        ))}
      </View>
      <Empty color={COLORS.textSecondary} imageStyle={{ width: 60, height: 60, marginBottom: 8 }} />
      <LottieEmpty onCancel={() => ToastSuccess('返回')} onPress={() => ToastSuccess('加载')} />
      <LottieEmpty text="" onPress={() => ToastSuccess('加载')} actionText="Try again" />

      <View style={[styles.row, styles.wide]}>
        {[1.5, -0.35, 0, 0.001, -1234.5].map(percent => (
          <PricePercent key={percent} percent={percent} />
        ))}
        <PricePercent percent={3} fontSize={12} />
      </View>

      <View style={[styles.row, styles.wide]}>
        <Badge count={unread} label="消息" onPress={() => setUnread(unread + 1)} offset={[10, -10]}>
          <SvgIcon name="message" size={28} />
        </Badge>
        <Badge dot offset={[2, -2]}>
          <SvgIcon name="message" size={28} />
        </Badge>
        <Badge count={0}>
          <SvgIcon name="message" size={28} />
        </Badge>
        <Badge count={5} />
        <Badge count={5} maxCount={3} />
        <Badge count="new" color={COLORS.primary} />
        <Badge dot />
      </View>
      <View style={[styles.row, styles.wide]}>
        {CORNERS.map(placement => (
          <Badge key={placement} dot placement={placement}>
            <View style={styles.tile} />
          </Badge>
        ))}
      </View>

      {[false, true].map(icon => (
        <View key={String(icon)} style={styles.row}>
          {STATUSES.map((type, place) => (
            <StatusTag key={type} {...{ type, icon }}>
              {['买入中', '待审核', 'Success', 'Failed', '已撤销', 'In part'][place]}
            </StatusTag>
          ))}
        </View>
      ))}
      <StatusTag color="#4080C0" statusText="Own colour" align="center" />

      <View>
        <DataItem title="流转数量" value="1,234,567.89 QEL" />
        <DataItem title="手续费" value={0} />
        <DataItem
          title="Institution name"
          value="Shenzhen Data Exchange & Computing Co., Ltd. 深圳数据交易有限公司"
        />
      </View>
      <ThemeAppText>Unread: {unread}</ThemeAppText>
    </>
  );
}

/**
 * wide has to follow row in a style array: the later style wins, so its gap of 24 replaces the 12
 * of row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  wide: { gap: 24 },
  half: { width: 165, height: 180 },
  tile: { width: 40, height: 40, borderRadius: 8, backgroundColor: COLORS.raised },
});

import { View } from 'react-native';
import { BusinessCardReview } from '@/advertiser/card/BusinessCardReview';
import { toast } from '@/core/notice';

export const forms: Record<string, () => React.ReactNode> = {
  ownCard: () => (
    <View style={{ padding: 20 }}>
      <BusinessCardReview onConfirm={(fields) => toast(Object.values(fields).join(' · '))} />
    </View>
  ),
};

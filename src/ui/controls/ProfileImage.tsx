import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { S3_URL_PROFILE } from '@/core/config/services';
import { Person } from '@/ui/pictures/Person';
import { width } from '@/ui/theme/legacy';
import { Picture } from './Picture';

export function BasicProfileImage({ style = styles.plain }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[style, styles.frame]}>
      <Person />
    </View>
  );
}

interface ProfileImageProps {
  /** The name under which the member's photo is stored. */
  imageUri: string | null;
  isNullPhoto: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ProfileImage({ imageUri, isNullPhoto, style = styles.photo }: ProfileImageProps) {
  // Lists hand the same row to another friend, whose photo may well load.
  const [failedUri, setFailedUri] = useState<string | null>(null);
  if (isNullPhoto || !imageUri || imageUri === failedUri) return <BasicProfileImage style={style} />;
  return (
    <View style={[style, styles.frame]}>
      <Picture
        source={`${S3_URL_PROFILE}${imageUri}_thumb`}
        style={StyleSheet.absoluteFill}
        onError={() => setFailedUri(imageUri)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  plain: { width: width * 42, height: width * 42, borderRadius: width * 8 },
  photo: {
    width: width * 42,
    height: width * 42,
    borderRadius: width * 8,
    borderWidth: 0.4,
    borderColor: 'rgba(0, 0, 0, 0.1)',
  },
});

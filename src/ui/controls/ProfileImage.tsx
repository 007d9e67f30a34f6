import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, photoPathState } from '@/core/atoms/member';
import { S3_URL_PROFILE } from '@/core/config/services';
import { sameMember } from '@/core/records/member';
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
  const [failedAddress, setFailedAddress] = useState<string | null>(null);
  const isOwn = sameMember(imageUri, useAtomValue(idState));
  const ownAddress = useAtomValue(photoPathState);
  // The server's address is the same as before, so a photo that was just changed is shown from this phone.
  const isJustChanged = isOwn && ownAddress !== '' && !ownAddress.startsWith(S3_URL_PROFILE);
  const address = isJustChanged ? ownAddress : `${S3_URL_PROFILE}${imageUri}_thumb`;
  if (isNullPhoto || !imageUri || address === failedAddress) return <BasicProfileImage style={style} />;
  return (
    <View style={[style, styles.frame]}>
      <Picture source={address} style={StyleSheet.absoluteFill} onError={() => setFailedAddress(address)} />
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

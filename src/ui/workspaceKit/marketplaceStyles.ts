import { StyleSheet } from 'react-native';
import { color, height, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** The frame of the home screen: top bar, tab body and tab bar. */
export const marketplaceStyles = StyleSheet.create({
  topView: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: width * 56,
    paddingHorizontal: width * 16,
    paddingVertical: height * 8,
    backgroundColor: '#fff',
  },
  topText: { fontSize: width * 17, fontWeight: '700', color: color.defaultTextColor },
  topTextNoneSelected: { fontSize: width * 17, fontWeight: '700', color: QUILLORA_TOKENS.colors.secondary },
  topFriendButton: { marginLeft: width * 16 },
  addFriendView: { marginLeft: width * 8 },
  addFriendIcon: { width: width * 24, height: width * 24, borderRadius: width * 10 },

  midView: { flex: 1 },

  bottomView: {
    flexDirection: 'row',
    width: '100%',
    height: 60,
    minHeight: 60,
    paddingTop: 0,
    paddingBottom: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#E8ECF0',
    backgroundColor: '#fff',
    zIndex: 20,
    elevation: 10,
  },
  bottomContentsView: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 48,
    paddingHorizontal: width * 2,
    paddingVertical: 0,
  },
  bottomIcon: { width: 32, height: 32 },
  bottomText: {
    marginTop: 4,
    fontSize: 16,
    lineHeight: 20,
    fontWeight: '500',
    letterSpacing: -0.1,
    color: '#8E95A3',
  },
  chatTotalCount: {
    position: 'absolute',
    top: width * -7,
    right: width * -7,
    overflow: 'hidden',
    paddingHorizontal: width * 3,
    paddingVertical: width * 1,
    borderRadius: width * 6,
    backgroundColor: QUILLORA_TOKENS.colors.accent,
    fontSize: width * 10,
    fontWeight: '500',
    textAlign: 'center',
    color: color.whiteTextColor,
  },
});

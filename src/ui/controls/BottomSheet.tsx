import { createContext, type ReactNode, type Ref, use, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, PanResponder, Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { Backdrop } from '@/ui/controls/Backdrop';
import { Layer } from '@/ui/controls/Layer';
import { SteadyText } from '@/ui/controls/SteadyText';
import { confirmLoss } from '@/ui/dialog/confirmLoss';
import { ToastHost } from '@/ui/dialog/ToastHost';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** What the content of a sheet needs to know of it. */
export interface BottomSheetHandle {
  present: () => void;
  dismiss: () => void;
}

interface BottomSheetProps {
  ref: Ref<BottomSheetHandle>;
  children: ReactNode;
  /** Stays in view under a long content, to which it leaves its room in large letters too. */
  footer?: ReactNode;
  /** Without it only the content can close the sheet. */
  dismissible?: boolean;
  /** What was entered would be lost with the sheet: a stray tap beside it does nothing, and Back or a pull asks first. */
  hasChanges?: boolean;
  onDismiss?: () => void;
}

const HoldContext = createContext<(isHeld: boolean) => void>(() => {});

/** For a content that a stray tap beside the sheet must not cost the member. Back, a pull and its buttons close it. */
export function useHeldSheet(isHeld: boolean): void {
  const hold = use(HoldContext);
  useEffect(() => {
    hold(isHeld);
    return () => hold(false);
  }, [hold, isHeld]);
}

const useNativeDriver = Platform.OS !== 'web';
/** Pulled down this far, or this fast, the sheet goes on by itself. */
const FAR_ENOUGH = 80;
const FAST_ENOUGH = 0.8;

/** A sheet as tall as its content, up to most of the window. Its content exists only while it shows. */
export function BottomSheet({
  ref,
  children,
  footer,
  dismissible = true,
  hasChanges = false,
  onDismiss,
}: BottomSheetProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const [isHeld, setIsHeld] = useState(false);
  const { height: windowHeight } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // 0 when the sheet is in place, the window's height when it is out of sight.
  const [drop] = useState(() => new Animated.Value(windowHeight));

  useImperativeHandle(ref, () => ({
    present: () => {
      setIsLeaving(false);
      setIsOpen(true);
    },
    dismiss: () => setIsLeaving(true),
  }));

  useEffect(() => {
    if (!isOpen) return;
    const target = isLeaving ? windowHeight : 0;
    const move = Animated.timing(drop, { toValue: target, duration: QUILLORA_TOKENS.motion.normal, useNativeDriver });
    move.start(({ finished }) => {
      if (!finished || !isLeaving) return;
      setIsOpen(false);
      onDismiss?.();
    });
    return () => move.stop();
  }, [isOpen, isLeaving]);

  const close = async () => {
    if (dismissible && (!hasChanges || (await confirmLoss()))) setIsLeaving(true);
  };

  const pull = PanResponder.create({
    onStartShouldSetPanResponder: () => dismissible,
    onPanResponderMove: (_event, { dy }) => drop.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_event, { dy, vy }) => {
      const isPulledOut = dy > FAR_ENOUGH || vy > FAST_ENOUGH;
      if (isPulledOut) void close();
      if (!isPulledOut || hasChanges) Animated.spring(drop, { toValue: 0, useNativeDriver }).start();
    },
  });

  return (
    <Layer transparent visible={isOpen} isLeaving={isLeaving} onClose={() => void close()}>
      <AboveKeyboard style={[styles.page, { paddingTop: insets.top }]}>
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { opacity: drop.interpolate({ inputRange: [0, windowHeight], outputRange: [1, 0] }) },
          ]}
        >
          <Backdrop onPress={() => !isHeld && !hasChanges && void close()} />
        </Animated.View>
        <Animated.View style={[styles.sheet, { maxHeight: windowHeight * 0.92, transform: [{ translateY: drop }] }]}>
          <View {...pull.panHandlers} style={styles.grip}>
            <View style={styles.handle} />
          </View>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={styles.content}
            contentContainerStyle={!footer && { paddingBottom: insets.bottom }}
          >
            <HoldContext value={setIsHeld}>{children}</HoldContext>
          </ScrollView>
          {footer && (
            <SteadyText>
              <View style={{ paddingBottom: insets.bottom }}>{footer}</View>
            </SteadyText>
          )}
        </Animated.View>
        <ToastHost isOverSheet />
      </AboveKeyboard>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', overflow: 'hidden' },
  sheet: {
    // Into the room that the keyboard leaves.
    flexShrink: 1,
    width: '100%',
    maxWidth: 560,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '#FFFFFF',
  },
  grip: { alignItems: 'center', paddingTop: 10, paddingBottom: 14 },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: '#D9D9DB' },
  content: { flexGrow: 0, flexShrink: 1 },
});

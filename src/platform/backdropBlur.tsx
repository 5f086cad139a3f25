import { BlurTargetView, BlurView, type BlurViewProps } from 'expo-blur';
import { useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, type View } from 'react-native';

export type BackdropBlurProps = {
  intensity: number;
  method: BlurViewProps['blurMethod'];
  /** While it is false the pictures are shown as they are. */
  blurred: boolean;
  children: ReactNode;
};

/** Fills its parent with pictures and softens them. */
export function BackdropBlur({ intensity, method, blurred, children }: BackdropBlurProps) {
  const target = useRef<ComponentRef<typeof View>>(null);
  return (
    <>
      <BlurTargetView ref={target} style={StyleSheet.absoluteFill}>
        {children}
      </BlurTargetView>
      {blurred && (
        <BlurView
          intensity={intensity}
          blurTarget={target}
          blurMethod={method}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

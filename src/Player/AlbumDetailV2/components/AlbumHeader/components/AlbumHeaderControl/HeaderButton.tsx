import type { ReactNode } from 'react';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable, { type CustomTouchableProps } from 'src/Common/components/CustomTouchable';
import styles from './commonStyles';

interface HeaderButtonProps extends CustomTouchableProps {
  icon: ReactNode;
  text: ReactNode;
}

export default function HeaderButton({ icon, text, style, children, ...touchable }: HeaderButtonProps) {
  return (
    <CustomTouchable {...touchable} style={[styles.button, style]} accessibilityRole="button">
      {icon}
      <LKText numberOfLines={1} style={styles.buttonText}>
        {text}
      </LKText>
      {children}
    </CustomTouchable>
  );
}

export function ButtonIcon({ imageKey, source }: { imageKey: string; source: number }) {
  return <LKImage imageKey={imageKey} source={source} style={styles.buttonIcon} />;
}

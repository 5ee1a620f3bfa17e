import { useIsFocused } from 'expo-router';
import { Children, Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { reportRenderError } from '@/core/http/renderErrors';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type ErrorBoundaryProps = {
  /**
   * The data that the children show. If the children couldn't be rendered, they are rendered again when this data
   * changes.
   */
  of?: unknown;
  children: ReactNode;
};

/** Replaces children that can't be rendered with a short message, so that everything around them stays usable. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    reportRenderError(error instanceof Error ? error : new Error(String(error)), info);
  }

  override componentDidUpdate({ of: before }: ErrorBoundaryProps) {
    if (this.state.hasFailed && before !== this.props.of) this.setState({ hasFailed: false });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <Text color={lightColors.grey4} style={styles.line} testID="not-drawn" variant="h5">
        {t('common.errors.somethingWrong')}
      </Text>
    );
  }
}

/**
 * Gives each section of a page its own error boundary. Without `of`, a section that couldn't be rendered is rendered
 * again at each visit.
 */
export function ErrorBoundaries({ of: record, children }: ErrorBoundaryProps) {
  const isFocused = useIsFocused();
  return Children.map(
    children,
    section => section && <ErrorBoundary of={record ?? isFocused}>{section}</ErrorBoundary>,
  );
}

const styles = StyleSheet.create({ line: { padding: space.md, textAlign: 'center' } });

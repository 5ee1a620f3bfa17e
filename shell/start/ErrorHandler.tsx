import { Component, type ErrorInfo, type PropsWithChildren } from 'react';
import { reportRenderError } from '@/core/http/renderErrors';
import { setLoading } from '@/core/store/app';
import { clsoeOtherModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { ErrorFallback } from './ErrorFallback';

/** Shows what went wrong in place of a tree that failed to draw, with a way to build it anew. */
export class ErrorHandler extends Component<PropsWithChildren, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    reportRenderError(error, info);
  }

  /** What the failed screen was in the midst of must not block the next ones. */
  private readonly reset = () => {
    store.dispatch(setLoading(false));
    store.dispatch(clsoeOtherModal());
    this.setState({ error: undefined });
  };

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return <ErrorFallback error={error} reset={this.reset} />;
  }
}

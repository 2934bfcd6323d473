// Every screen has its own error boundary. If a screen throws during a render, the other screens keep
// running. The error is reported with the screen's name and version, and the viewer can reload the screen.

import { type ComponentClass, type ComponentType, Component as ReactComponent, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { crashReporter } from './crashReporter';
import { readFlag } from './hostProps';
import * as LKLogger from './LKLogger';
import LKStorage from './LKStorage';
import { registrationOf } from './ModuleRegistry';
import NativeBridge from './NativeBridge';

interface ErrorBoundaryOptions {
  /** The name under which the screen is registered. */
  moduleName?: string;
  /** Shows nothing instead of the failure page. */
  hideError?: boolean;
  /** For a part of a screen, such as a row: shown instead of the failure page until the props change. */
  fallback?: ReactNode;
}

interface State {
  hasError: boolean;
  /** The thrown value, which may be anything. */
  error: unknown;
  traceId: string;
}

const SEGMENT_NAME = /seg-\d+.js/g;

/** In a phone's stack traces, a bundle is called "seg-3.js" or the like. This inserts its real name. */
function nameBundleInStack(error: unknown, bundleName: string): void {
  const { stack } = (error ?? {}) as { stack?: unknown };
  if (typeof stack === 'string') {
    // `Reflect.set` does not throw if the error is frozen.
    Reflect.set(
      error as object,
      'stack',
      stack.replace(SEGMENT_NAME, () => `${bundleName}.bundle`),
    );
  }
}

function errorLines(error: unknown): { title: string; stack: string[] } {
  const { name, message, stack } = (error ?? {}) as Partial<Error>;
  return {
    title: message === undefined ? String(error) : `${name}: ${message}`,
    stack: typeof stack === 'string' ? stack.split('\n').filter(Boolean) : [],
  };
}

export function withErrorBoundaryOptions<Props extends object>(
  Component: ComponentType<Props>,
  { moduleName = '', hideError = false, fallback }: ErrorBoundaryOptions = {},
): ComponentClass<Props> {
  return class ErrorBoundary extends ReactComponent<Props, State> {
    state: State = { hasError: false, error: null, traceId: '' };
    _openedAt = Date.now();

    static getDerivedStateFromError(error: unknown): Partial<State> {
      nameBundleInStack(error, registrationOf(moduleName).bundleName);
      return { hasError: true, error };
    }

    _clickReload = (): void => {
      // A stored answer may have caused the crash, and would cause it again after the reload.
      LKStorage.removeAnswersReadSince(this._openedAt);
      NativeBridge.reloadModule(registrationOf(moduleName).bundleName, moduleName);
    };

    componentDidCatch(error: unknown, info: unknown): void {
      const { bundleName, version } = registrationOf(moduleName);
      nameBundleInStack(error, bundleName);
      LKLogger.error(
        'rn fatal error: ErrorBoundary componentDidCatch: ',
        bundleName,
        moduleName,
        version,
        error,
        info,
      );
      crashReporter.setTag('moduleName', moduleName);
      crashReporter.setTag('moduleVersion', version);
      crashReporter
        .capture(error)
        .then((traceId) => this.setState({ traceId }))
        .catch((failure) => LKLogger.error('[ErrorBoundary] no crash report', failure));
    }

    componentDidUpdate(previous: Readonly<Props>): void {
      if (fallback && this.state.hasError && previous !== this.props) {
        this.setState({ hasError: false });
      }
    }

    renderErrorStack(): ReactNode {
      const { title, stack } = errorLines(this.state.error);
      return (
        <View style={styles.panelSpace}>
          <View style={styles.panel}>
            <View style={styles.panelHeader}>
              <Text style={styles.panelBundle}>
                {`Error occured at ${registrationOf(moduleName).bundleName}.bundle`}
              </Text>
              <Text style={styles.panelTitle}>{title}</Text>
            </View>
            {stack.length > 0 && (
              <ScrollView style={styles.stack}>
                {stack.map((line, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: lines repeat and never move
                  <Text key={index} style={styles.stackLine}>
                    {line}
                  </Text>
                ))}
              </ScrollView>
            )}
          </View>
        </View>
      );
    }

    render(): ReactNode {
      if (!this.state.hasError) {
        return <Component {...this.props} />;
      }
      if (fallback || hideError) {
        return fallback ?? <View />;
      }
      const { rnDebug } = this.props as { rnDebug?: unknown };
      return (
        <View style={styles.page}>
          <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={this._clickReload}>
            <Text style={styles.retry}>重试</Text>
          </TouchableOpacity>
          <Text style={styles.message}>系统出错，请重试</Text>
          {readFlag(rnDebug) && this.renderErrorStack()}
          {this.state.traceId !== '' && (
            <Text style={styles.traceId}>{`ErrorTraceId: ${this.state.traceId}`}</Text>
          )}
        </View>
      );
    }
  };
}

export function withErrorBoundary<Props extends object>(
  Component: ComponentType<Props>,
  _bundleName: string,
  moduleName: string,
): ComponentClass<Props> {
  console.warn('[ErrorBoundary] withErrorBoundary method is deprecated');
  return withErrorBoundaryOptions(Component, { moduleName });
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
  retry: { fontSize: 17, fontWeight: 'bold', color: 'rgb(27, 136, 238)', marginBottom: 10 },
  message: { fontSize: 13, color: 'rgb(133, 140, 150)' },
  traceId: { position: 'absolute', bottom: 100, fontSize: 8, color: 'rgb(200, 204, 210)' },
  // Starts below the middle of the page, so that it does not cover the retry button on a small phone.
  panelSpace: {
    position: 'absolute',
    top: '55%',
    bottom: 120,
    left: 16,
    right: 16,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  panel: {
    flexShrink: 1,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'rgb(40, 40, 44)',
  },
  panelHeader: { padding: 12, backgroundColor: 'rgb(200, 40, 40)' },
  panelBundle: { fontSize: 10, color: 'white', marginBottom: 4 },
  panelTitle: { fontSize: 14, fontWeight: 'bold', color: 'white' },
  stack: { flexShrink: 1, maxHeight: 160, paddingHorizontal: 12, marginVertical: 8 },
  stackLine: { fontSize: 10, lineHeight: 14, color: 'rgb(220, 220, 224)' },
});

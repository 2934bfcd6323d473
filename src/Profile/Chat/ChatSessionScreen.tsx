/*
 * Assembles the screen of one conversation. Hooks load the messages, the partner, the app info and
 * the gift status, and the results go to `ChatSession` as props. Showing the input and closing the
 * screen are left to the host. Numbers and flags may arrive as strings, so they are parsed before
 * any hook uses them.
 */
import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type ThemeEventProps, withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { type HostProps, readFlag, readId, readLength } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { ACTION_DELETE, deleteAlertId } from '../MessageWrapper/confirmDelete';
import ChatSession from './components/ChatSession';
import { useAppInfo, useConversation, usePartner, useResend, useTimer, useWelcomeStatus } from './hooks';
import ChatStoreProvider from './store/ChatStoreProvider';

export const moduleName = ModuleName.chatSession;
export const bundleName = BundleName.notificationList;

/** Milliseconds after mounting until the host's input opens automatically. */
const KEYBOARD_DELAY = 200;

interface Props extends HostProps {
  /** The user on the other side of the conversation. */
  sessionVid?: number | string;
  /** If set, the conversation is fetched once more after this many milliseconds. */
  reloadDelay?: number | string;
  /**
   * Opens the host's input after `KEYBOARD_DELAY`. The string `'false'` counts as off.
   */
  autoPresentKeyboard?: boolean | number | string;
}

const ConnectedSession = withThemeEventWrapper(
  (props: Omit<Props, keyof ThemeEventProps> & ThemeEventProps) => {
    const rnAppId = readId(props.rnAppId);
    // Without a usable id the conversation is 0, so the hooks below get a number in any case.
    const sessionVid = readLength(props.sessionVid) ?? 0;
    useMountEvent(rnAppId, moduleName);

    const { session, ...loading } = useConversation(sessionVid, readLength(props.reloadDelay));
    // The partner's own record is preferred, because the user stored with the session may have an
    // outdated name. Until that record is there, the session's user supplies the title.
    const sessionUser = usePartner(sessionVid) ?? session?.user;
    const appInfo = useAppInfo();
    const welcome = useWelcomeStatus(sessionVid, rnAppId);
    const confirmResend = useResend(rnAppId);

    // Serves both the timer and a tap on the text field. It stays the same function until one of
    // the ids changes.
    const showInput = useCallback(
      () =>
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName,
          eventName: 'ShowInputLayout',
          data: { toChatSessionVid: sessionVid },
        }),
      [rnAppId, sessionVid],
    );
    // An undefined delay means that no timer runs.
    useTimer(readFlag(props.autoPresentKeyboard) ? KEYBOARD_DELAY : undefined, showInput);

    // The dialog deletes the conversation. The screen only has to close.
    useHostEvent('AlertSelectionEvent', rnAppId, ({ actionId, alertId }) => {
      // Both parts are needed: the alert id ties the answer to this conversation, for example
      // `delete 1015`, and the action excludes a cancelled dialog.
      if (actionId === ACTION_DELETE && alertId === deleteAlertId(sessionVid)) {
        BridgeManager.navigateBack();
      }
    });

    return (
      <ChatSession
        sizes={props}
        sessionVid={sessionVid}
        title={sessionUser?.name ?? ''}
        {...loading}
        chatSessionData={session}
        appInfo={appInfo}
        onPressTextField={showInput}
        onPressResendButton={confirmResend}
        {...welcome}
      />
    );
  },
);

/**
 * `ConnectedSession` calls the store's hooks, so it has to be rendered inside the provider and
 * cannot create it itself.
 */
export default function ChatSessionScreen(props: Props) {
  return (
    <ChatStoreProvider>
      <NativePropsProvider nativeProps={props}>
        <ConnectedSession {...props} />
      </NativePropsProvider>
    </ChatStoreProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, ChatSessionScreen);

/*
 * Gives the notification list's log messages one common prefix.
 */
import { prefixedLog } from 'src/Core/utils/prefixedLog';

export const { logInfo, logError } = prefixedLog('[RN-NotificationList]');

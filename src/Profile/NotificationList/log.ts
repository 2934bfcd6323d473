const PREFIX = '[RN-NotificationList]';

export const logInfo = (...details: unknown[]): void => console.log(PREFIX, ...details);

export const logError = (...details: unknown[]): void => console.error(PREFIX, ...details);

/** The release version, used for the base bundle, every screen and the crash reports. */
export const VERSION = '1.0.51_12';

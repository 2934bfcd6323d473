/** The stamp of a release: that of the base bundle, of every screen and of the crash reports. */
export const VERSION = '1.0.51_12';

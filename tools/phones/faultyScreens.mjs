// Faults that the check must report for the screens in `tests/screens/faulty.tsx`.

const ON_BOTH = {
  TestFaultyLayout: [
    /scroll view "collapsed".* is \d+ x 0/,
    /text "off the glass".* lies off the glass/,
    /text "clipped".* lies outside a view that clips it/,
    /width is NaN/,
    /height is "20px"/,
    /native module "NoSuchModule"/,
  ],
  TestFaultyTaps: [/the first tap in the scroll view .* only closes the keyboard/],
  TestRestless: [/does not come to rest/],
};

/** By platform and screen. */
export const FAULTY_SCREENS = {
  android: ON_BOTH,
  ios: {
    ...ON_BOTH,
    TestFaultyStatusBar: [/a tap on the status bar scrolls nothing/],
    TestFaultyCallback: [/never call "didShow" of the OVReactModalHostView/],
    TestFaultyGradient: [
      /do not show "late"/,
      /draw "moved" .* in the corner of the BVLinearGradient/,
      /apply the opacity of the BVLinearGradient .* twice/,
    ],
  },
};

// The entry of the base bundle, which is loaded first. Everything that is imported here exists only once, and
// all other bundles use it. Add a library here if several bundles need it, or if it registers native views: a
// second copy would crash on a phone.

import '@react-native-masked-view/masked-view';
import '@reduxjs/toolkit';
import 'protobufjs/minimal';
import 'react';
import 'react/jsx-runtime';
import 'react-native';
import 'react-native-linear-gradient';
import 'react-native-pager-view';
import 'react-native-qrcode-svg';
import 'react-native-svg';
import 'react-redux';
import 'src/Common';
import 'src/Common/kit/device';
import 'src/Common/kit/hostView';
import 'src/Common/kit/viewProperties';
import 'src/Common/kit/viewTag';
import 'src/Common/protos/reports.generated';
import 'src/Common/screens';
import 'src/Common/styleSheet';
import { ContextInjection } from 'src/Common/ContextInjection';
import { startCrashReporter } from 'src/Common/crashReporter';
import { startCrashService } from 'src/Common/crashReporter/start';
import { registerModule } from 'src/Common/ModuleRegistry';
import { VERSION } from 'src/Common/version';

startCrashReporter(startCrashService(VERSION));
ContextInjection.getInstance().setEnv('production');
registerModule('platform', 'platform', VERSION);

// The base bundle: everything it reaches exists once, for all bundles. Libraries that other bundles share stand here from
// the first code on that uses them; one that registers native views must, for two copies of it crash a phone.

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

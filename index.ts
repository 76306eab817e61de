import 'expo';
import { AppRegistry } from 'react-native';
import { showApp } from '@/device/show-app';
import { startSettings } from '@/device/start-settings';
import { Root } from '@/startup/Root';

// must be set before any module that reads the environment is evaluated
globalThis.RUNTIME_ENV = startSettings.environment;

const NAME = 'vxAppRn';
AppRegistry.registerComponent(NAME, () => Root);
showApp(NAME);

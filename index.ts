import 'expo';
import { AppRegistry } from 'react-native';
import { showApp } from '@/device/show-app';
import { startSettings } from '@/device/start-settings';
import { Root } from '@/startup/Root';

// the environment must stand before any module that reads it is loaded
globalThis.RUNTIME_ENV = startSettings.environment;

const NAME = 'vxAppRn';
AppRegistry.registerComponent(NAME, () => Root);
showApp(NAME);
